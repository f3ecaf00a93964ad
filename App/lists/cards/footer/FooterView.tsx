/*
 * Chooses the row of buttons under a card by the item's type and turns their presses into press
 * areas for onPress. Articles and video stories get reactions, comments, bookmark and share, an
 * issue gets one details button, and a buCard gets share alone. Which card has its choice of
 * reactions open is held by the parent and comes in as an id, so the footer keeps no state of its
 * own.
 */
import { getBuildConfig } from '../../../Config/buildConfig';
import { growthLimit } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { ClosedByBackKey } from '../../../design/widgets/ClosedByBackKey';
import { t } from '../../../localisation/i18n';
import { getArticleRefId } from '../../../stories/reactionsState';
import { FloatingReactionBar } from '../../../stories/reactionWidgets/FloatingReactionBar';
import type { ArticleListItem, ListItem } from '../../listTypes';
import { type CardPressHandler, PressArea, type ReactionPress } from '../cardPresses';
import { BuCardButtonBar, MultiButtonBar, SingleButtonBar } from './buttonBars';

/**
 * Used for the text style as well as for the growth limit, so the two stay in step.
 */
export const issueViewTextDefaultFontSize = 14;
export const issueViewTextMaxFontSize = 20;

interface FooterViewProps {
  listItem: ListItem;
  onPress: CardPressHandler;
  /** The item whose choice of reactions is open. */
  reactingRefId?: string | null;
}

/** The buttons at the foot of a card. */
export function FooterView({ listItem, onPress, reactingRefId }: FooterViewProps) {
  const { viewDetailsText } = useThemeStyle(themeStyles);
  switch (listItem.type) {
    case 'article':
    case 'videostory':
      return <ArticleFooter listItem={listItem} onPress={onPress} reactingRefId={reactingRefId} />;
    case 'issue':
      return (
        <SingleButtonBar
          title={t('viewDetails', { type: listItem.data?.issueType?.publishName ?? '' })}
          textStyle={viewDetailsText}
          customMaxSizeMultiplier={growthLimit(issueViewTextDefaultFontSize, issueViewTextMaxFontSize)}
          onPressViewDetails={() => onPress(PressArea.VIEW_DETAILS)}
        />
      );
    case 'buCard':
      return <BuCardButtonBar onPressShare={() => onPress(PressArea.SHARE)} />;
    // Other types have no footer.
    default:
      return null;
  }
}

function ArticleFooter({
  listItem,
  onPress,
  reactingRefId,
}: FooterViewProps & { listItem: ArticleListItem }) {
  const { floatingBar } = useThemeStyle(themeStyles);
  // Missing data leaves the block flags undefined, which counts as not blocked once they are
  // negated below.
  const { articleId = '', commentCount, blockComment, blockReaction } = listItem.data ?? {};
  // The same id marks the reactions in both bars and is compared with the open one, so the choice
  // shows on the card it belongs to.
  const refId = getArticleRefId(articleId);
  const appId = getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC');
  // Adds this article's id to a reaction press. It stands after the spread so that the details
  // can't replace it. Without details the press carries the id alone; with them, it also has the
  // reaction and whether it is being taken back.
  const pressReaction = (details?: Omit<ReactionPress, 'refId'>) =>
    onPress(PressArea.REACTION, { ...details, refId });
  // The floating bar is mounted just while its choice is open, and the back key handler inside it
  // lives equally long. Closing with the back key goes through pressReaction, so the parent hears
  // of it as a reaction press.
  return (
    <>
      {refId === reactingRefId && (
        <FloatingReactionBar
          appId={appId}
          refId={refId}
          style={floatingBar}
          onPress={(reactionId, _onLoggedIn, isRevoke) => pressReaction({ reactionId, isRevoke })}
        >
          <ClosedByBackKey onClose={pressReaction} />
        </FloatingReactionBar>
      )}
      <MultiButtonBar
        appId={appId}
        refId={refId}
        isReactionEnable={!blockReaction}
        isCommentEnable={!blockComment}
        commentCount={commentCount}
        onPressReaction={pressReaction}
        onPressComment={() => onPress(PressArea.COMMENT)}
        onPressBookmark={() => onPress(PressArea.BOOKMARK)}
        onPressShare={() => onPress(PressArea.SHARE)}
      />
    </>
  );
}

/**
 * Lifts the floating bar clear of the card's bottom edge and draws it over its siblings.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  floatingBar: { bottom: 52, zIndex: 1 },
  viewDetailsText: { fontSize: issueViewTextDefaultFontSize, lineHeight: 20, color: colors.primaryText },
}));
