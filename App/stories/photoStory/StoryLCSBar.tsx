/*
 * Joins an article to its action bar and to the floating choice of reactions. `StoryLCSBar` reads
 * login and bookmark state from the store, hands each press to a shared action or to the parent,
 * and reports some presses besides. `StoryReactions` stands just above that bar. Both derive their
 * target from the article through `getTarget`, so a reaction given in either concerns the same
 * item. The parent holds whether the choice is open: `onOpenReactions` asks for it and `onClose`
 * ends it.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import { EVT_CATEGORY } from '../../analytics/events';
import { type ArticleEntry, getIsBookmarkedSelector } from '../../article/articleState';
import { getArticleCommentInfo } from '../../article/renderObjects/articleDerivedRecords';
import { getBuildConfig } from '../../Config/buildConfig';
import { darkColor } from '../../design/kit';
import { ClosedByBackKey } from '../../design/widgets/ClosedByBackKey';
import {
  toArticleBookmark,
  useAddBookmarkMutation,
  useRemoveBookmarkMutation,
  willBeBookmarked,
} from '../../personal/bookmarkApi';
import { isLoggedInSelector } from '../../session/sessionSelectors';
import { useAppSelector } from '../../shell/store/hooks';
import {
  LCSButtonOption,
  onPressBookmarkButton,
  onPressLikeButton,
  openCommentPopUpFromActionBar,
} from '../lcsBar/barActions';
import { LCS_BAR_HEIGHT, LCSBar } from '../lcsBar/LCSBar';
import type { LCSBarStyle } from '../lcsBar/lcsBarStyle';
import { getArticleRefId } from '../reactionsState';
import { FloatingReactionBar } from '../reactionWidgets/FloatingReactionBar';

const getTarget = ({ articleId }: ArticleEntry) => ({
  appId: getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC'),
  refId: getArticleRefId(articleId),
});

interface StoryLCSBarProps {
  article: ArticleEntry;
  lcsBarStyle?: LCSBarStyle;
  onOpenReactions: () => void;
  onPressShare: () => void;
  onPressComment?: () => void;
  onPressBookmark?: () => void;
  /**
   * This and the two callbacks below are passed on to the bookmark action, which decides when to
   * call them; `onPressBookmark` is called here on each press.
   */
  onBookmarkLogin?: () => void;
  onBookmarked?: () => void;
  onUnbookmarked?: () => void;
}

/** The bar of an article's photo story and of its single pictures. */
export function StoryLCSBar(props: StoryLCSBarProps) {
  const { article } = props;
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  // The selector yields a function that takes the id as a string, hence the conversion.
  const isBookmarked = useAppSelector(getIsBookmarkedSelector)(String(article.articleId));
  const [addBookmark] = useAddBookmarkMutation();
  const [removeBookmark] = useRemoveBookmarkMutation();

  // Serves both the comment button and the input box; `option` tells the action which one was
  // pressed. The parent hears of the press whether or not the reader is logged in.
  const openComments = (option: LCSButtonOption) => {
    const commentInfo = getArticleCommentInfo(article, EVT_CATEGORY.ALBUM_VIEW);
    openCommentPopUpFromActionBar(commentInfo, isLoggedIn, navigation, option);
    props.onPressComment?.();
  };
  // The bar reports the reaction before the revoke flag, while `onPressLikeButton` takes them the
  // other way round; keep the order when changing either.
  return (
    <LCSBar
      {...getTarget(article)}
      commentCount={article.commentCount}
      disableComment={article.blockComment ?? false}
      disableReaction={article.blockReaction}
      isBookmarked={isBookmarked}
      lcsBarStyle={props.lcsBarStyle}
      onPressLikeButton={(reactionId, isRevoke) => onPressLikeButton(article, isRevoke, reactionId)}
      onLongPressLikeButton={props.onOpenReactions}
      onTriggerLogin={() => navigation.navigate('Auth')}
      onPressCommentButton={() => openComments(LCSButtonOption.COMMENT_BUTTON)}
      onPressCommentInputBox={() => openComments(LCSButtonOption.COMMENT_BOX)}
      onPressShareButton={props.onPressShare}
      onPressBookmarkButton={() => {
        // The action is given the state that this press should lead to, not the present one. Both
        // mutations take a list, so a single bookmark is wrapped in an array.
        onPressBookmarkButton(
          article,
          willBeBookmarked(article.articleId, isBookmarked),
          isLoggedIn,
          navigation,
          (id) => addBookmark([toArticleBookmark(id)]),
          (id) => removeBookmark([toArticleBookmark(id)]),
          props.onBookmarkLogin,
          props.onBookmarked,
          props.onUnbookmarked,
        );
        props.onPressBookmark?.();
      }}
    />
  );
}

interface StoryReactionsProps {
  article: ArticleEntry;
  /** Of the bar below it. */
  bottom: number;
  /**
   * Set by the caller and independent of the app's theme, since the dark values come straight from
   * `darkColor`.
   */
  isDark?: boolean;
  onClose: () => void;
}

/** The choice of reactions over the whole screen: a touch beside it closes it. */
export function StoryReactions({ article, bottom, isDark = false, onClose }: StoryReactionsProps) {
  // The touch layer fills the screen and is drawn first, so the reaction bar lies above it and
  // receives its own touches. Pressing either of them ends in `onClose`.
  return (
    <>
      <TouchableWithoutFeedback importantForAccessibility="no" onPress={onClose}>
        <View style={StyleSheet.absoluteFill}>
          <ClosedByBackKey onClose={onClose} />
        </View>
      </TouchableWithoutFeedback>
      <FloatingReactionBar
        {...getTarget(article)}
        style={[{ bottom: bottom + LCS_BAR_HEIGHT + REACTIONS_GAP }, isDark && style.darkReactions]}
        lcsBarStyle={isDark ? darkReactionCounts : undefined}
        onPress={onClose}
      />
    </>
  );
}

/**
 * Added to the bar's height and the bar's own bottom: for a bar 34 from the edge, the choice
 * stands at 34 + `LCS_BAR_HEIGHT` + 8.
 */
const REACTIONS_GAP = 8;
/**
 * Kept outside the component so that each render passes the same object.
 */
const darkReactionCounts = {
  countTextColor: darkColor.typographyAndIcon.P2,
  reactedTextColor: darkColor.typographyAndIcon.F1,
};
const style = StyleSheet.create({ darkReactions: { backgroundColor: darkColor.background.L4 } });
