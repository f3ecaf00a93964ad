/** Everything that a reader does with comments. */
const ACTIONS = [
  'ADD_REACTION_WITH_LOGIN',
  'ADD_REACTION_WITHOUT_LOGIN',
  'ADD_REACTION_AFTER_LOGIN',
  'REVOKE_REACTION_WITH_LOGIN',
  'REVOKE_REACTION_WITHOUT_LOGIN',
  'REVOKE_REACTION_AFTER_LOGIN',
  'SHOW_REACTION_BAR_WITH_LOGIN',
  'SHOW_REACTION_BAR_WITHOUT_LOGIN',
  'SHOW_REACTION_BAR_AFTER_LOGIN',
  'HIDE_REACTION_BAR_WITH_LOGIN',
  'HIDE_REACTION_BAR_WITHOUT_LOGIN',
  'HIDE_REACTION_BAR_AFTER_LOGIN',
  'PRESS_REPLY_WITH_LOGIN',
  'PRESS_REPLY_WITHOUT_LOGIN',
  'PRESS_REPLY_AFTER_LOGIN',
  'PRESS_EDIT_COMMENT',
  'PRESS_REPORT_COMMENT',
  'PRESS_REPORT_COMMENT_WITH_TYPE',
  'SHOW_DELETE_CONFIRMATION_BOX',
  'DELETE_COMMENT',
  'POST_COMMENT',
  'EDIT_COMMENT',
  'REPORT_COMMENT',
  'FETCH_COMMENTS',
  'FETCH_REPLIES',
  'SHOW_POPUP',
  'FOCUS_INPUT',
  'SWITCH_TO_STICKER_KEYBOARD',
  'SWITCH_TO_TEXT_KEYBOARD',
  'CANCEL_REPLY',
  'CANCEL_EDIT',
  'CANCEL_REPORT',
  'SHOW_EDIT_CONFIRMATION_BOX',
  'CONTINUE_EDIT',
  'STICKER_KEYBOARD_SELECT_PAGE',
  'STICKER_KEYBOARD_SWIPE_TO_PAGE',
] as const;
/**
 * The union comes from the list above, so a new action is added there and nowhere else.
 */
export type CommentTrackingAction = (typeof ACTIONS)[number];

/**
 * Maps each name to itself, so that CommentTrackingAction.POST_COMMENT is 'POST_COMMENT'. The cast
 * is needed because Object.fromEntries forgets which keys it was given.
 */
export const CommentTrackingAction = Object.fromEntries(ACTIONS.map((action) => [action, action])) as {
  [Action in CommentTrackingAction]: Action;
};

/**
 * Callers may add fields of their own to an event; it is up to the tracker whether it uses them.
 */
export interface CommentTracker {
  trackEvent(event: { action: CommentTrackingAction; [field: string]: unknown }): void;
}

type Click = { button: string; button_id?: string };

/**
 * Of the variants by login, just those ending in WITH_LOGIN are listed, so a reaction added after
 * a login isn't counted as a click. Adding and revoking share one button and differ by button_id.
 */
const CLICKS: Partial<Record<CommentTrackingAction, Click>> = {
  PRESS_REPLY_WITH_LOGIN: { button: 'reply_comment' },
  ADD_REACTION_WITH_LOGIN: { button: 'like_comment', button_id: 'add' },
  REVOKE_REACTION_WITH_LOGIN: { button: 'like_comment', button_id: 'revoke' },
  FOCUS_INPUT: { button: 'comment_box' },
  SWITCH_TO_STICKER_KEYBOARD: { button: 'sticker_view' },
};

/** Analytics want to know of a few clicks only, and nothing of what they were about. */
export const getCommentTracker = (track: (click: Click) => void): CommentTracker => ({
  // Takes the action alone out of the event, which keeps the other fields from reaching analytics.
  // REVOKE_REACTION_WITH_LOGIN is sent as like_comment with the id revoke, while DELETE_COMMENT
  // has no entry and sends nothing.
  trackEvent({ action }) {
    const click = CLICKS[action];
    if (click) track(click);
  },
});
