/*
 * Builds the rows of buttons at the foot of a card from ImageButton, on one shared bar style. The
 * single rows centre their button, while the article row gives its reaction box the spare width
 * and so pushes the other buttons to the right. No state is kept here: presses leave through the
 * callbacks of the parent, and appId and refId are handed on to ReactionImageButton.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { spacing } from '../../../design/kit/tokens';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { Images } from '../../../Images/images';
import { t } from '../../../localisation/i18n';
import { convertAbbrNumber } from '../../../utilities/numberText';
import type { ReactionPress } from '../cardPresses';
import { ImageButton } from './ImageButton';
import { ReactionImageButton } from './ReactionImageButton';

interface SingleButtonBarProps {
  title: string;
  onPressViewDetails: () => void;
  textStyle?: StyleProp<TextStyle>;
  customMaxSizeMultiplier?: number;
}

/** Leads into an issue. */
export function SingleButtonBar({
  title,
  onPressViewDetails,
  textStyle,
  customMaxSizeMultiplier,
}: SingleButtonBarProps) {
  const { arrow } = useThemeStyle(themeStyles);
  return (
    <View style={[style.bar, style.single]}>
      <ImageButton
        text={title}
        imageRightSource={Images.icoArrowRight}
        iconStyle={arrow}
        textStyle={textStyle}
        customMaxSizeMultiplier={customMaxSizeMultiplier}
        onPress={onPressViewDetails}
      />
    </View>
  );
}

export const BuCardButtonBar = ({ onPressShare }: { onPressShare: () => void }) => (
  <View style={[style.bar, style.single]}>
    <ImageButton imageLeftSource={Images.icoBtnShare} text={t('share')} onPress={onPressShare} />
  </View>
);

interface MultiButtonBarProps {
  appId?: string;
  refId: string;
  /**
   * When this is false the box for reactions is still drawn, only empty, so the remaining buttons
   * keep their place at the right edge.
   */
  isReactionEnable: boolean;
  isCommentEnable: boolean;
  /**
   * Undefined and 0 both give an empty text, so a fresh article shows the icon without a zero
   * beside it.
   */
  commentCount?: number;
  /**
   * Details come without refId, so a handler that needs a whole ReactionPress has to add it. They
   * are absent altogether after a long press or when the reader is logged out.
   */
  onPressReaction: (details?: Omit<ReactionPress, 'refId'>) => void;
  onPressComment: () => void;
  /** Without it the bar has no such button. */
  onPressBookmark?: () => void;
  onPressShare: () => void;
}

/** What a reader can do with an article. */
export function MultiButtonBar(props: MultiButtonBarProps) {
  const { appId, refId, commentCount, onPressBookmark } = props;
  return (
    <View style={style.bar}>
      <View style={style.reactions}>
        {props.isReactionEnable && (
          <ReactionImageButton appId={appId} refId={refId} onPress={props.onPressReaction} />
        )}
      </View>
      {props.isCommentEnable && (
        <ImageButton
          imageLeftSource={Images.icoBtnComment}
          label={t('comment')}
          text={commentCount ? convertAbbrNumber(commentCount) : ''}
          onPress={props.onPressComment}
        />
      )}
      {onPressBookmark && (
        <ImageButton
          imageLeftSource={Images.icoBookmark.off}
          label={t('bookmark')}
          onPress={onPressBookmark}
        />
      )}
      <ImageButton imageLeftSource={Images.icoBtnShare} label={t('share')} onPress={props.onPressShare} />
    </View>
  );
}

const style = StyleSheet.create({
  bar: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    marginHorizontal: spacing.xs,
  },
  single: { justifyContent: 'center' },
  reactions: { flex: 1, alignItems: 'flex-start' },
});

/**
 * Kept apart from the static styles because the tint follows the theme and has to be read through
 * useThemeStyle during render.
 */
const themeStyles = StyleFactory.createStyle(({ colors }) => ({
  arrow: { width: 20, height: 20, tintColor: colors.primaryText },
}));
