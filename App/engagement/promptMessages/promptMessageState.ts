/*
 * Keeps the prompt messages last received and the ids already shown, and filters what comes in
 * from the service. `readMessages` runs before anything is stored, so the selectors can walk
 * through the nested lists without checking them again. Marking a message as read leaves it in
 * `messages`; `allPromptMessageSelector` hides it, and the narrower selectors build on that one by
 * kind of moment and then by channel or zone.
 */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import isEqual from 'lodash/isEqual';
import isObject from 'lodash/isObject';
import isPlainObject from 'lodash/isPlainObject';
import type { RootState } from '../../shell/store/rootState';

export type PromptMessageId = string | number;
type Action = { action: string; title: string; url: string };
export type InAppPromptMessage = {
  id: PromptMessageId;
  body: string;
  icon?: string;
  actions?: Action[];
  displayScopes?: { type: string; scopes?: { id: string; type: string }[] }[];
};
/** Where there is a list, it is one of objects. */
const isListOfObjects = (list: unknown) =>
  Array.isArray(list ?? []) && ((list ?? []) as unknown[]).every((item) => isPlainObject(item));

/**
 * A missing list passes, and so does an action with a missing field; only objects and arrays in
 * place of the three values are refused, as in `url: {}`. The list check must come first, since
 * destructuring a null entry would throw.
 */
const areActions = (list: unknown) =>
  isListOfObjects(list) &&
  ((list ?? []) as Action[]).every(({ action, title, url }) => ![action, title, url].some(isObject));

/**
 * The order matters here as well: `displayScopes` has to be known as a list of objects before
 * `scopes` is read from its entries.
 */
const isUsable = ({ actions, displayScopes }: InAppPromptMessage) =>
  areActions(actions) &&
  isListOfObjects(displayScopes) &&
  (displayScopes ?? []).every(({ scopes }) => isListOfObjects(scopes));

/** The messages of a reply that every later reader can work with: they are saved, and read at each start. */
export const readMessages = (sent: unknown): InAppPromptMessage[] =>
  Array.isArray(sent) ? sent.filter((message) => isPlainObject(message) && isUsable(message)) : [];

export type PromptMessageState = {
  messages: InAppPromptMessage[];
  /** Ids already shown, oldest first. */
  readPromptMessageIds: PromptMessageId[];
};

export const initialState: PromptMessageState = { messages: [], readPromptMessageIds: [] };

/**
 * The limit holds only after `trimReadPromptMessages` has run; marking messages as read does not
 * apply it.
 */
const MAX_READ_PROMPT_MESSAGE_IDS = 100;

const promptMessageSlice = createSlice({
  name: 'promptMessage',
  initialState,
  reducers: {
    updateInAppPromptMessages: (state, { payload }: PayloadAction<InAppPromptMessage[]>) => {
      state.messages = payload;
    },
    markPromptMessagesAsRead: (state, { payload }: PayloadAction<PromptMessageId[]>) => {
      // A `Set` keeps the first place of a repeated id, so [1, 2] with [2, 3] added becomes [1, 2,
      // 3] and the list stays oldest first.
      state.readPromptMessageIds = [...new Set([...state.readPromptMessageIds, ...payload])];
    },
    clearInAppPromptMessages: (state, { payload }: PayloadAction<PromptMessageId[]>) => {
      state.messages = state.messages.filter(({ id }) => !payload.includes(id));
    },
    trimReadPromptMessages: (state) => {
      // Cuts from the old end: of 103 ids the first 3 go, while a list of 100 or fewer stays
      // whole.
      state.readPromptMessageIds = state.readPromptMessageIds.slice(-MAX_READ_PROMPT_MESSAGE_IDS);
    },
  },
});

export const {
  updateInAppPromptMessages,
  markPromptMessagesAsRead,
  clearInAppPromptMessages,
  trimReadPromptMessages,
} = promptMessageSlice.actions;
export const { reducer } = promptMessageSlice;

const promptMessageStateSelector = (state: RootState) => state.promptMessage;

/**
 * Ids are compared strictly, so a message with id 1 is not hidden by a read id "1".
 */
export const allPromptMessageSelector = createSelector(
  promptMessageStateSelector,
  ({ messages, readPromptMessageIds }) => messages.filter(({ id }) => !readPromptMessageIds.includes(id)),
);

/** The unread messages for one kind of moment, such as "app_start". */
export const filterTypePromptMessageSelector = (displayType: string) =>
  createSelector(allPromptMessageSelector, (messages) =>
    messages.filter(({ displayScopes }) => displayScopes?.some(({ type }) => type === displayType)),
  );

/** Of those, the messages for one piece of content's channel or zone. */
export const filterChannelMessageSelector = (displayType: string, scopeType: string, id: string | number) => {
  // `isEqual` below compares whole objects, so the id is made text to match the scopes: 12 becomes
  // "12". A scope with a further field would not match.
  const wanted = { id: String(id), type: scopeType };
  // The type is tested again so that it and the scope belong to the same entry; a message could
  // otherwise match through two different ones. Each call builds a selector with its own cache, so
  // a caller has to hold on to it to profit from that.
  return createSelector(filterTypePromptMessageSelector(displayType), (messages) =>
    messages.filter(({ displayScopes }) =>
      displayScopes?.some(
        ({ type, scopes }) => type === displayType && scopes?.some((scope) => isEqual(scope, wanted)),
      ),
    ),
  );
};
