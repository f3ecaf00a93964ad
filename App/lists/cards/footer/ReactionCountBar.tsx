/*
 * Draws a pressable row of reaction pictures followed by their count. The reader's own reaction is
 * enlarged where it stands in the given list; it isn't added if the list lacks it. The count comes
 * as ready text and is shown unchanged.
 */
import { Pressable, Text, View } from 'react-native';
import { spacing } from '../../../design/kit/tokens';
import { growthLimit } from '../../../design/theme/cardText';
import { StyleFactory } from '../../../design/theme/StyleFactory';
import { useThemeStyle } from '../../../design/theme/useThemeStyle';
import { FastImage } from '../../../design/widgets/FastImage';
import { t } from '../../../localisation/i18n';
import type { AllowedReaction } from '../../../stories/reactionsState';

export const reactionCountDefaultFontSize = 12;
export const reactionCountMaxFontSize = 20;

interface ReactionCountBarProps {
  reactionCount: string;
  topReactionIcons: readonly AllowedReaction[];
  myReaction?: AllowedReaction;
  onPress: () => void;
  onLongPress: () => void;
}

/** Overlapping reactions with the total of all; the reader's own is the big one. */
export function ReactionCountBar(props: ReactionCountBarProps) {
  const { reactionCount, topReactionIcons, myReaction, onPress, onLongPress } = props;
  const style = useThemeStyle(themeStyles);
  // Earlier pictures lie on top of later ones: with three, the zIndex runs 3, 2, 1, and those
  // after the first move 4 to the left. Reaction ids serve as keys, so they must not repeat in the
  // list. Screen readers hear the reader's own reaction, or the word for like if there is none,
  // with the count and a selected state.
  return (
    <Pressable
      accessibilityLabel={`${myReaction?.reactionName ?? t('like')} ${reactionCount}`}
      accessibilityRole="button"
      accessibilityState={{ selected: myReaction !== undefined }}
      hitSlop={spacing.xxs}
      onPress={() => onPress()}
      onLongPress={() => onLongPress()}
      style={style.row}
    >
      {topReactionIcons.map(({ reactionId, imgAfterReactionUrls }, index) => (
        <View
          key={reactionId}
          style={[
            style.icon,
            reactionId === myReaction?.reactionId && style.ownIcon,
            index > 0 && style.overlapped,
            { zIndex: topReactionIcons.length - index },
          ]}
        >
          <FastImage fadeDuration={0} source={{ uri: imgAfterReactionUrls }} style={style.picture} />
        </View>
      ))}
      <Text
        maxFontSizeMultiplier={growthLimit(reactionCountDefaultFontSize, reactionCountMaxFontSize)}
        numberOfLines={1}
        style={style.count}
      >
        {reactionCount}
      </Text>
    </Pressable>
  );
}

/**
 * The radius of 14 is half of the enlarged size and more than half of the normal one, so both come
 * out as circles. Three pictures with the second enlarged take 20 + 24 + 16 = 60 in width, as the
 * overlap takes 4 from the second and the third.
 */
const themeStyles = StyleFactory.createStyle(({ name, colors, style }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  icon: {
    width: 20,
    height: 20,
    borderWidth: 1,
    borderColor: name === 'dark' ? '#FFFFFF61' : '#FFFFFF',
    borderRadius: 14,
    overflow: 'hidden',
  },
  ownIcon: { width: 28, height: 28 },
  overlapped: { marginLeft: -4 },
  picture: { flex: 1 },
  count: {
    ...style.menuBtn,
    marginLeft: 4,
    fontSize: reactionCountDefaultFontSize,
    lineHeight: 18,
    color: colors.primaryText,
    includeFontPadding: false,
  },
}));
