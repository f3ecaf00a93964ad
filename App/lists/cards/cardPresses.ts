/*
 * Turns presses inside a card into calls on the list's callbacks. The parts of a card hold a
 * CardPressHandler and pass it an area with an optional payload; onPress builds that handler and
 * ties each area to its callback. Payloads travel as unknown and are cast by area, so the compiler
 * can't check that sender and receiver agree: a payload's shape has to change on both sides
 * together. Beside this stand the click position names for analytics and a function that folds two
 * legacy spellings.
 */
import type { ArticleSummary } from '../../article/renderObjects/feedRecords';
import type { ListId, ListInfo } from '../listTypes';

type ValueOf<T> = T[keyof T];

/** The places of a card that a reader can press. */
export const PressArea = {
  CARD_ITEM: 'cardItem',
  CARD_CONTENT: 'cardContent',
  IDENTITY: 'identity',
  TITLE: 'title',
  THUMBNAIL: 'thumbnail',
  GALLERY_IMAGE: 'galleryImage',
  GALLERY_MORE: 'galleryMore',
  VIEW_DETAILS: 'viewDetails',
  REACTION: 'reaction',
  REACTION_COUNT: 'reactionCount',
  COMMENT: 'comment',
  COMMENT_COUNT: 'commentCount',
  BOOKMARK: 'bookmark',
  SHARE: 'share',
  RELATED_ARTICLE_IMAGE: 'relatedArticleImage',
  RELATED_ARTICLE_TITLE: 'relatedArticleTitle',
  SUBSCRIBE_BUTTON: 'subscribeButton',
  ACTION_BUTTON_LEFT: 'actionButtonLeft',
  ACTION_BUTTON_RIGHT: 'actionButtonRight',
  ACTION_BUTTON_MAIN: 'actionButtonMain',
  BUTTON_MORE: 'btnMore',
} as const;
/**
 * Shares its name with the object above, so one import gives both the values and the union of
 * them.
 */
export type PressArea = ValueOf<typeof PressArea>;

/** Click positions as analytics receives them. */
export const CLICK_POSITIONS = {
  AVATAR: 'avatar',
  GALLERY: 'gallery',
  IMAGE: 'image',
  IMAGE_LEGACY: 'Image',
  NAME: 'name',
  TEXT: 'text',
  TEXT_LEGACY: 'Text',
  THUMBNAIL: 'thumbnail',
  TITLE: 'title',
  OTHERS: 'others',
} as const;
export type ClickPosition = ValueOf<typeof CLICK_POSITIONS>;

/**
 * Turns 'Text' into 'text' and 'Image' into 'image'. The comparison is case-sensitive, and
 * everything else, undefined included, comes back as it was.
 */
export function convertLegacyClickPosition<Position extends string | undefined>(position: Position) {
  if (position === CLICK_POSITIONS.TEXT_LEGACY) return CLICK_POSITIONS.TEXT;
  if (position === CLICK_POSITIONS.IMAGE_LEGACY) return CLICK_POSITIONS.IMAGE;
  return position;
}

export interface IdentityPress {
  listInfo: ListInfo | null;
  pressPosition: 'avatar' | 'name';
}

export interface SubscribePress {
  listInfo: ListInfo | null;
  pressPosition: 'mycontent';
  channelType: string;
  channelId: ListId;
  channelName: string;
  isSubscribed: boolean;
}

/** Without a reaction id the reader asks for the choice of reactions. */
export interface ReactionPress {
  /**
   * Required in practice too: the dispatcher drops a reaction without it.
   */
  refId: string;
  reactionId?: number | string;
  isRevoke?: boolean;
  reactionCount?: number;
}

export interface ActionButtonPress {
  /** The button's text. */
  button_id?: string;
  actionUrl?: string;
}

/**
 * Undefined is allowed, so a gallery press goes through even when the medium has no id.
 */
type MediaId = string | number | undefined;

/** What a list does when a card is pressed. A control whose callback is absent isn't offered. */
export interface CardCallbacks {
  onPressCardItem?: (clickPosition: ClickPosition) => void;
  onPressIdentity?: (press: IdentityPress) => void;
  onPressTitle?: () => void;
  onPressThumbnail?: () => void;
  onPressGalleryImage?: (mediaId: MediaId) => void;
  onPressGalleryMore?: (mediaId: MediaId) => void;
  onPressViewDetails?: () => void;
  onPressReactionCount?: () => void;
  onPressCommentCount?: () => void;
  onPressReaction?: (press: ReactionPress) => void;
  onPressComment?: (payload?: unknown) => void;
  onPressBookmark?: () => void;
  onPressShare?: () => void;
  onPressIssueRelatedArticleImage?: (article: ArticleSummary) => void;
  onPressIssueRelatedArticleTitle?: (article: ArticleSummary) => void;
  onPressSubscribe?: (press: SubscribePress) => void;
  onPressActionButton?: (
    button: 'leftButton' | 'rightButton' | 'actionButton',
    buttonId?: string,
    actionUrl?: string,
  ) => void;
  onPressCardContent?: (button: 'card_content', buttonId?: string, actionUrl?: string) => void;
  onPressButtonMore?: () => void;
}

/** How the pieces of a card report a press: they never act on one themselves. */
export type CardPressHandler = (area: PressArea, payload?: unknown) => void;

/**
 * Curried, so a card can bind its callbacks once and hand the result to its parts. Each call is
 * optional: a press whose callback is absent does nothing.
 */
export const onPress =
  (callbacks: CardCallbacks): CardPressHandler =>
  (area, payload) => {
    // Cast before the area is known, so it means something only in the action button and card
    // content cases below.
    const button = payload as ActionButtonPress | undefined;
    switch (area) {
      case PressArea.IDENTITY:
        // Dropped without a payload, because the callback's type promises a press object that the
        // list can read.
        if (payload) callbacks.onPressIdentity?.(payload as IdentityPress);
        return;
      case PressArea.TITLE:
        callbacks.onPressTitle?.();
        return;
      case PressArea.THUMBNAIL:
        callbacks.onPressThumbnail?.();
        return;
      case PressArea.GALLERY_IMAGE:
        callbacks.onPressGalleryImage?.(payload as MediaId);
        return;
      case PressArea.GALLERY_MORE:
        callbacks.onPressGalleryMore?.(payload as MediaId);
        return;
      case PressArea.VIEW_DETAILS:
        callbacks.onPressViewDetails?.();
        return;
      case PressArea.REACTION_COUNT:
        callbacks.onPressReactionCount?.();
        return;
      case PressArea.COMMENT_COUNT:
        callbacks.onPressCommentCount?.();
        return;
      case PressArea.REACTION: {
        // A missing payload becomes an empty object, so the destructuring can't fail on undefined,
        // and the refId check then drops the press. The callback gets a new object with just these
        // four fields.
        const { refId, reactionId, isRevoke, reactionCount } = (payload ?? {}) as Partial<ReactionPress>;
        if (refId) callbacks.onPressReaction?.({ refId, reactionId, isRevoke, reactionCount });
        return;
      }
      case PressArea.COMMENT:
        // Passed on even when undefined: a press on the comment control needs no payload.
        callbacks.onPressComment?.(payload);
        return;
      case PressArea.BOOKMARK:
        callbacks.onPressBookmark?.();
        return;
      case PressArea.SHARE:
        callbacks.onPressShare?.();
        return;
      case PressArea.RELATED_ARTICLE_IMAGE:
        if (payload) callbacks.onPressIssueRelatedArticleImage?.(payload as ArticleSummary);
        return;
      case PressArea.RELATED_ARTICLE_TITLE:
        if (payload) callbacks.onPressIssueRelatedArticleTitle?.(payload as ArticleSummary);
        return;
      case PressArea.SUBSCRIBE_BUTTON:
        if (payload) callbacks.onPressSubscribe?.(payload as SubscribePress);
        return;
      case PressArea.ACTION_BUTTON_LEFT:
        // The three action buttons share one callback and differ in its fixed first argument,
        // which tells the list which of them was pressed.
        if (button) callbacks.onPressActionButton?.('leftButton', button.button_id, button.actionUrl);
        return;
      case PressArea.ACTION_BUTTON_RIGHT:
        if (button) callbacks.onPressActionButton?.('rightButton', button.button_id, button.actionUrl);
        return;
      case PressArea.ACTION_BUTTON_MAIN:
        if (button) callbacks.onPressActionButton?.('actionButton', button.button_id, button.actionUrl);
        return;
      case PressArea.CARD_CONTENT:
        if (button) callbacks.onPressCardContent?.('card_content', button.button_id, button.actionUrl);
        return;
      case PressArea.BUTTON_MORE:
        callbacks.onPressButtonMore?.();
        return;
      // Reached by CARD_ITEM, the one area without a case. An area added to PressArea without a
      // case here would also be reported as a press on the card.
      default:
        callbacks.onPressCardItem?.(CLICK_POSITIONS.OTHERS);
    }
  };
