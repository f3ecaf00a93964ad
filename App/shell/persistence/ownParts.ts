import type { RootState } from '../store/rootState';

/** Gives of a saved value what the services couldn't send again, and the initial value for the rest. */
export type OwnParts<State> = {
  readonly [Key in keyof State]?: (saved: State[Key], initial: State[Key]) => State[Key];
};

const nothing = <Value>(_saved: Value, initial: Value): Value => initial;

/** A key that isn't here is the reader's own as a whole: login, bookmarks, history, settings and the like. */
export const ownParts: OwnParts<RootState> = {
  app: (saved, { adConfig, adConfigState, appConfig, appConfigState, aspSegment, featureIntro }) =>
    saved.merge({ adConfig, adConfigState, appConfig, appConfigState, aspSegment, featureIntro }),
  commonList: nothing,
  homeMenu: nothing,
  hotTags: nothing,
  promptMessage: (saved, { messages }) => ({ ...saved, messages }),
  reactions: (saved, { configs }) => ({ ...saved, configs }),
  shortcut: ({ userEnteredShortcutScreen, userList }, initial) => ({
    ...initial,
    userEnteredShortcutScreen,
    userList,
  }),
  splashScreen: nothing,
};
