/*
 * Runs the reactions and other presses that need a member, with a login in between for a guest.
 * `createReactionHandlers` makes the handlers of a comment item, and these pass their work to
 * `doAsCommenter`, which checks the user id, tracks the press and runs the action. The reply
 * button of the comment screen takes the same way.
 */
import type { AppStore } from '../../shell/store/hooks';
import { userIdSelector } from '../commentsSelectors';
import { type CommentTracker, CommentTrackingAction } from '../commentTracker';
import type { CommentId } from '../commentTypes';
import type { CommentItemHandlers } from '../list/CommentItem';
import { commentApi } from '../service/commentApi';
import { showWithEmoticons } from '../service/emoticons';

/** What a place that shows comments has at the moment of a press. */
export interface CommentHost {
  appType: string;
  tracker: CommentTracker;
  /** Resolves after a login, and fails without one. */
  onLoginRequest: () => Promise<void>;
}

type ReactionHandlers = Pick<
  CommentItemHandlers,
  'onAddReaction' | 'onRevokeReaction' | 'onPressCommentReaction'
>;
/**
 * Each verb needs its `_WITHOUT_LOGIN`, `_WITH_LOGIN` and `_AFTER_LOGIN` entries in
 * `CommentTrackingAction`, since the names are put together below.
 */
type Verb = 'ADD_REACTION' | 'REVOKE_REACTION' | 'SHOW_REACTION_BAR' | 'HIDE_REACTION_BAR' | 'PRESS_REPLY';

/** Does at once what a member wants, and what a guest wants after he has logged in. */
export async function doAsCommenter(
  store: AppStore,
  { appType, onLoginRequest, tracker }: CommentHost,
  verb: Verb,
  fields: object,
  action: () => void,
): Promise<void> {
  const isKnown = userIdSelector(appType)(store.getState()) !== null;
  if (!isKnown) {
    // Tracked before the login, so a guest who gives up is counted too. One who logs in yields two
    // events, such as `PRESS_REPLY_WITHOUT_LOGIN` and then `PRESS_REPLY_AFTER_LOGIN`.
    tracker.trackEvent({ action: CommentTrackingAction[`${verb}_WITHOUT_LOGIN`], ...fields });
    try {
      await onLoginRequest();
    } catch {
      return;
    }
  }
  action();
  const done = isKnown ? (`${verb}_WITH_LOGIN` as const) : (`${verb}_AFTER_LOGIN` as const);
  tracker.trackEvent({ action: CommentTrackingAction[done], ...fields });
}

export function createReactionHandlers(store: AppStore, getHost: () => CommentHost): ReactionHandlers {
  const { addCommentReaction, revokeCommentReaction } = commentApi.endpoints;
  const change =
    (verb: Verb, endpoint: typeof addCommentReaction | typeof revokeCommentReaction) =>
    (commentId: CommentId, reactionId: number) => {
      // Read at the press and kept, so a login that takes long does not move the reaction to
      // another `appType`.
      const host = getHost();
      doAsCommenter(store, host, verb, { commentId, reactionId }, () =>
        store.dispatch(endpoint.initiate({ appType: host.appType, commentId, reactionId }, { track: false })),
      );
    };
  return {
    onAddReaction: change('ADD_REACTION', addCommentReaction),
    onRevokeReaction: change('REVOKE_REACTION', revokeCommentReaction),
    onPressCommentReaction(show, comment, toggle) {
      const host = getHost();
      // Hiding needs no emoticons, while showing leaves `toggle` to `showWithEmoticons`, which
      // holds it back when they cannot be had.
      if (!show) return doAsCommenter(store, host, 'HIDE_REACTION_BAR', { comment }, toggle);
      return doAsCommenter(store, host, 'SHOW_REACTION_BAR', { comment }, () =>
        store.dispatch(showWithEmoticons(host.appType, toggle)),
      );
    },
  };
}
