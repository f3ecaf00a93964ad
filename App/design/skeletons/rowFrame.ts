import { StyleFactory } from '../theme/StyleFactory';

/** The frame of list rows, as high as its content. */
export const rowFrame = StyleFactory.createStyle(({ style }) => ({
  row: { ...style.listItem.container, flex: undefined },
}));
