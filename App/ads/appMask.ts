export interface AppMaskHandle {
  show(): void;
  hide(): void;
}

let mask: AppMaskHandle | null = null;

/** Covers the whole app while an ad opens and closes over it. */
export const appMask = {
  setRef: (view: AppMaskHandle | null): void => {
    mask = view;
  },
  show: (): void => mask?.show(),
  hide: (): void => mask?.hide(),
};
