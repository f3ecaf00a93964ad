/*
 * Draws one reaction as a pressable picture with an optional total beneath it. It holds no state
 * and takes no decision about the reaction: whether it is given, both sizes, the total and the
 * effect of a press come in as props from the row around it.
 */
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
} from 'react-native';
import { spokenText, type TestProps, testProps } from '../../design/accessibility/testProps';
import { typography } from '../../design/kit/tokens';
import type { AllowedReaction } from '../reactionsState';

interface ReactionItemProps {
  reaction: AllowedReaction;
  isGiven: boolean;
  size: number;
  givenSize: number;
  /** The total under the picture; nothing leaves no room for it. */
  total?: string;
  totalStyle?: StyleProp<TextStyle>;
  /**
   * When set, the total can be found as an element of its own, and the button no longer speaks it
   * along with the name.
   */
  totalTestProps?: TestProps;
  /** The reaction's name when unset. */
  testPropsId?: string;
  onPress: () => void;
}

/** One reaction of a row. Its place is as big as it gets when given, so that nothing around it moves. */
export function ReactionItem(props: ReactionItemProps) {
  const { reaction, isGiven, size, givenSize, total } = props;
  // With a size of 24 and a givenSize of 44, a picture not given is 24 wide in a place of 44,
  // centred and standing on its lower edge.
  const side = isGiven ? givenSize : size;
  return (
    <TouchableOpacity
      {...testProps(props.testPropsId ?? reaction.reactionName)}
      {...spokenText(props.testPropsId && reaction.reactionName, !props.totalTestProps && total)}
      accessibilityRole="button"
      accessibilityState={{ selected: isGiven }}
      onPress={props.onPress}
      style={style.item}
    >
      <View style={[style.place, { width: givenSize, height: givenSize }]}>
        <Image
          fadeDuration={0}
          source={{ uri: isGiven ? reaction.imgAfterReactionUrls : reaction.imgBeforeReactionUrl }}
          style={{ width: side, height: side }}
        />
      </View>
      {total !== undefined && (
        <Text
          {...props.totalTestProps}
          {...spokenText(total)}
          allowFontScaling={false}
          style={[style.total, props.totalStyle]}
        >
          {total}
        </Text>
      )}
    </TouchableOpacity>
  );
}

/**
 * Digits of equal width keep a total from changing its width when 11 becomes 12.
 */
const style = StyleSheet.create({
  item: { alignItems: 'center' },
  place: { alignItems: 'center', justifyContent: 'flex-end' },
  total: { ...typography.font.medium, ...typography.sizeAndSpacing.body.B4, fontVariant: ['tabular-nums'] },
});
