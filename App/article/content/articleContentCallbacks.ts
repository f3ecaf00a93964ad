import type { CommentRecord } from '../../comments/commentTypes';
import type { ServiceCard, WidgetEvent } from '../../Modules/ConnectAppWidget/ServiceConnectWidget';
import type { OnLoggedIn } from '../../stories/reactionWidgets/useReactionPicker';
import type { BlockCallbacks } from '../blocks/blockProps';

/** What the content of an article reports and asks of its screen; the same functions for the life of the page. */
export interface ArticleContentCallbacks extends BlockCallbacks {
  onPressHotlineBanner: () => void;
  /** Told at every report of what is in view whether the end of the body is reached. */
  onReachArticleBottom: (isReached: boolean) => void;
  /** Once for each block, counted from 1. */
  onReachArticleBlock: (blockNumber: number) => void;
  /** Once for each item, counted from 0. */
  onReachRelatedArticlesListItem: (index: number) => void;
  onPressRelatedArticlesListItem: (position: string | undefined, layout: unknown, index?: number) => void;
  onServiceConnectAppWidgetTrackEvent: (event: WidgetEvent) => void;
  onServiceConnectAppWidgetItemClicked: (card: ServiceCard) => void;
  /** Without a comment to reply to, all comments open. */
  openCommentPopUpFromPreview: (targetComment?: CommentRecord) => void;
  /** `e_a` names the action; a click without it. */
  onTrackCommentEvent: (payload: { e_a?: string } & Record<string, unknown>) => void;
  onAddReaction: (reactionId: string, position: string) => void;
  onRevokeReaction: (reactionId: string, position: string) => void;
  onPressSocialReactionButton: (reactionId: string, position: string, onLoggedIn: OnLoggedIn) => void;
  onVideoPinnedPressed: (isPinned: boolean) => void;
}
