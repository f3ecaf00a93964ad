import { useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { AppState } from '../../../platform/appState';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';

interface CountdownProps {
  /** Seconds to start from. */
  count: number;
  /** Key of a text that names the seconds left as `count`. */
  message: string;
  onFinish: () => void;
  customStyle?: StyleProp<TextStyle>;
}

/** Counts down the seconds before something may be asked for again, also while the app is away. */
export function Countdown({ count, message, onFinish, customStyle }: CountdownProps) {
  const { style } = useAppDesign(createStyle);
  const [secondsLeft, setSecondsLeft] = useState(count);
  const [endsAt] = useState(() => Date.now() + count * 1000);
  const isFinished = secondsLeft <= 0;
  const finish = useEffectEvent(onFinish);

  useEffect(() => {
    if (isFinished) {
      finish();
      return;
    }
    const update = () => setSecondsLeft(Math.round((endsAt - Date.now()) / 1000));
    const timer = setInterval(update, 1000);
    // The platform may hold back timers while the app is away.
    const subscription = AppState.addEventListener('change', update);
    return () => {
      clearInterval(timer);
      subscription.remove();
    };
  }, [endsAt, isFinished]);

  if (isFinished) return null;
  const text = t(message, { count: secondsLeft });
  return (
    <Text
      {...testProps(accessibilityLabels.COUNT_DOWN_DISPLAY_TEXT)}
      {...spokenText(text)}
      allowFontScaling={false}
      style={[style.text, customStyle]}
    >
      {text}
    </Text>
  );
}

const createStyle = ({ theme, typography }: AppDesign) => ({
  text: {
    ...typography.font.regular,
    ...typography.sizeAndSpacing.body.B3,
    textAlign: 'justify' as const,
    color: theme.colors.stroke.P1,
  },
});
