import { View } from 'react-native';
import { getBuildConfig } from '../../../Config/buildConfig';
import { spacing } from '../../../design/kit/tokens';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { getArticleRefId } from '../../../stories/reactionsState';
import { FloatingReactionBar } from '../../../stories/reactionWidgets/FloatingReactionBar';
import { convertAbbrNumber } from '../../../utilities/numberText';
import type { ArticleListItem, ListItem } from '../../listTypes';
import { type CardPressHandler, PressArea, type ReactionPress } from '../cardPresses';
import { growthLimit } from '../cardText';
import { ImageButton } from './ImageButton';
import { ReactionImageButton } from './ReactionImageButton';

export const issueViewTextDefaultFontSize = 14;
export const issueViewTextMaxFontSize = 20;

interface FooterViewProps {
  listItem: ListItem;
  onPress: CardPressHandler;
  /** The item whose choice of reactions is open. */
  reactingRefId?: string | null;
  canComment: boolean;
  canBookmark: boolean;
  canShare: boolean;
}

/** The buttons at the foot of a card. */
export function FooterView(props: FooterViewProps) {
  const { listItem, onPress, canShare } = props;
  const style = useThemeStyle(themeStyles);
  switch (listItem.type) {
    case 'article':
    case 'videostory':
      return <ArticleButtonBar {...props} listItem={listItem} />;
    case 'issue':
      return (
        <View style={[style.bar, style.single]}>
          <ImageButton
            text={t('viewDetails', { type: listItem.data?.issueType?.publishName ?? '' })}
            imageRightSource={Images.icoArrowRight}
            iconStyle={style.viewDetailsArrow}
            textStyle={style.viewDetailsText}
            customMaxSizeMultiplier={growthLimit(issueViewTextDefaultFontSize, issueViewTextMaxFontSize)}
            onPress={() => onPress(PressArea.VIEW_DETAILS)}
          />
        </View>
      );
    case 'buCard':
      return canShare ? (
        <View style={[style.bar, style.single]}>
          <ImageButton
            imageLeftSource={Images.icoBtnShare}
            text={t('share')}
            onPress={() => onPress(PressArea.SHARE)}
          />
        </View>
      ) : null;
    default:
      return null;
  }
}

function ArticleButtonBar({
  listItem,
  onPress,
  reactingRefId,
  canComment,
  canBookmark,
  canShare,
}: FooterViewProps & { listItem: ArticleListItem }) {
  const style = useThemeStyle(themeStyles);
  const { articleId = '', commentCount, blockComment, blockReaction } = listItem.data ?? {};
  const refId = getArticleRefId(articleId);
  const appId = getBuildConfig('SOCIAL_REACTION_CONFIG_APP_ID_PGC');
  const pressReaction = (details?: Omit<ReactionPress, 'refId'>) =>
    onPress(PressArea.REACTION, { ...details, refId });
  return (
    <>
      {refId === reactingRefId && (
        <FloatingReactionBar
          appId={appId}
          refId={refId}
          style={style.floatingBar}
          onPress={(reactionId, _onLoggedIn, isRevoke) => pressReaction({ reactionId, isRevoke })}
        />
      )}
      <View style={style.bar}>
        <View style={style.reactions}>
          {!blockReaction && <ReactionImageButton appId={appId} refId={refId} onPress={pressReaction} />}
        </View>
        {canComment && !blockComment && (
          <ImageButton
            imageLeftSource={Images.icoBtnComment}
            label={t('comment')}
            text={commentCount ? convertAbbrNumber(commentCount) : ''}
            onPress={() => onPress(PressArea.COMMENT)}
          />
        )}
        {canBookmark && (
          <ImageButton
            imageLeftSource={Images.icoBookmark.off}
            label={t('bookmark')}
            onPress={() => onPress(PressArea.BOOKMARK)}
          />
        )}
        {canShare && (
          <ImageButton
            imageLeftSource={Images.icoBtnShare}
            label={t('share')}
            onPress={() => onPress(PressArea.SHARE)}
          />
        )}
      </View>
    </>
  );
}

const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  bar: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    marginHorizontal: spacing.xs,
  },
  single: { justifyContent: 'center' },
  reactions: { flex: 1, alignItems: 'flex-start' },
  floatingBar: { bottom: 52, zIndex: 1 },
  viewDetailsText: { fontSize: issueViewTextDefaultFontSize, lineHeight: 20, color: colors.primaryText },
  viewDetailsArrow: { width: 20, height: 20, tintColor: colors.primaryText },
}));
