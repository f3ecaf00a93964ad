/*
 * Shows the debug messages from the store in a floating box that can be filtered, dragged up and
 * down, cleared or shrunk to a button. The messages belong to the store, and clearing empties them
 * there; filter, position and the minimised state are local. Minimising only swaps what is drawn,
 * so filter and position are still there when the box comes back.
 */
import { useState } from 'react';
import {
  type GestureResponderEvent,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  TouchableOpacity,
  View,
} from 'react-native';
import { accessibilityLabels, testProps } from '../../../design/accessibility/testProps';
import { type AppDesign, darkColor, useAppDesign } from '../../../design/kit';
import { useAppDispatch, useAppSelector } from '../../../shell/store/hooks';
import { dataDebugMessagesSelector, resetDataDebugMessages } from '../../debugState';

/**
 * Used for the box's first position and for the minimised button, which stays at 100 however far
 * the box was dragged.
 */
const FIRST_TOP = 100;
const { CLEAR, HIDE, INPUT, MESSAGE, SHOW } = accessibilityLabels.DEBUG_DIALOG;

interface TextButtonProps {
  label: string;
  text: string;
  onPress: () => void;
}

/**
 * The label goes to testProps and is separate from the visible text, so either can change alone.
 */
function TextButton({ label, text, onPress }: TextButtonProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <TouchableOpacity {...testProps(label)} accessibilityRole="button" hitSlop={6} onPress={onPress}>
      <Text allowFontScaling={false} style={style.button}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

/** What the trackers send, in a box that follows the finger. */
export function DebugDialog() {
  const { style } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  const messages = useAppSelector(dataDebugMessagesSelector);
  const [filter, setFilter] = useState('');
  // Distance of the box from the top of its parent; the handle below updates it.
  const [top, setTop] = useState(FIRST_TOP);
  const [isMinimised, setIsMinimised] = useState(false);

  // This return has to stay after the hooks above, so that both forms of the dialog call the same
  // hooks in the same order.
  if (isMinimised) {
    return (
      <View style={style.minimised}>
        <TextButton label={SHOW} text="show" onPress={() => setIsMinimised(false)} />
      </View>
    );
  }
  // The handle claims a touch in the capture phase, both at its start and on a move, so its child
  // can't take it. Each move sets top to the finger's page position: at 260 the box is placed at
  // 260. Only the vertical position is used. The filter is matched as typed, with case and spaces,
  // so "Login" doesn't find "login". Stripes are counted after filtering and thus alternate among
  // the visible lines.
  return (
    <View style={[style.box, { top }]}>
      <View
        style={style.handle}
        onMoveShouldSetResponderCapture={() => true}
        onResponderMove={({ nativeEvent }: GestureResponderEvent) => setTop(nativeEvent.pageY)}
        onStartShouldSetResponderCapture={() => true}
      >
        <View style={style.handleLine} />
      </View>
      <ScrollView style={style.messages}>
        <Text {...testProps(MESSAGE)} allowFontScaling={false} style={style.message}>
          {messages
            .filter((line) => line.includes(filter))
            .map((line, index) => (
              <Text key={index} style={index % 2 === 0 ? style.even : style.odd}>
                {`${line}\n`}
              </Text>
            ))}
        </Text>
      </ScrollView>
      <View style={style.foot}>
        <TextInput
          {...testProps(INPUT)}
          autoCapitalize="none"
          placeholder="Filter"
          placeholderTextColor={darkColor.typographyAndIcon.S2}
          style={style.filter}
          value={filter}
          onChangeText={setFilter}
        />
        <View style={style.buttons}>
          <TextButton label={CLEAR} text="clear" onPress={() => dispatch(resetDataDebugMessages())} />
          <TextButton label={HIDE} text="hide" onPress={() => setIsMinimised(true)} />
        </View>
      </View>
    </View>
  );
}

/**
 * Colours come from the dark palette directly and not from the current theme, so the text stays
 * readable on the box's fixed dark background in either scheme.
 */
const createStyle = ({ cornerRadius, spacing, typography }: AppDesign) =>
  StyleSheet.create({
    box: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: 300,
      backgroundColor: 'rgba(18, 18, 18, 0.88)',
    },
    minimised: {
      position: 'absolute',
      top: FIRST_TOP,
      left: 0,
      padding: spacing.xs,
      backgroundColor: 'rgba(18, 18, 18, 0.88)',
    },
    handle: { height: 12, alignItems: 'center', justifyContent: 'center' },
    handleLine: { width: 48, height: 3, borderRadius: 2, backgroundColor: darkColor.typographyAndIcon.S1 },
    messages: { flex: 1, paddingHorizontal: spacing.xs },
    message: { ...typography.font.regular, fontSize: typography.size.xs },
    even: { color: darkColor.typographyAndIcon.P1 },
    odd: { color: darkColor.typographyAndIcon.F1 },
    foot: { flexDirection: 'row', padding: spacing.xs },
    filter: {
      flex: 1,
      height: 40,
      paddingHorizontal: spacing.xs,
      borderRadius: cornerRadius.s,
      backgroundColor: darkColor.background.L4,
      color: darkColor.typographyAndIcon.P1,
    },
    buttons: { justifyContent: 'space-between', marginLeft: spacing.s },
    button: {
      ...typography.font.regular,
      fontSize: typography.size.s,
      color: darkColor.typographyAndIcon.F1,
    },
  });
