/*
 * Shows the header's button for reading an article aloud, and a passing reminder beside it. A
 * press goes straight to the shared TTSPlayer, which decides between starting and pausing from its
 * own state. The look of the button follows the reports that useTtsState hands over, so it changes
 * when the device answers and not at the press itself. The reminder needs two consents:
 * shouldShowReminder from the owner and a call through the ref.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Tooltip } from '../../design/popUpMessage/Tooltip';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { TTSPlayer } from './TTSPlayer';
import { shouldShowTtsComponent, TTSState } from './ttsState';
import { useTtsState } from './useTtsState';

/**
 * What the page gets through the ref.
 */
export interface TTSHeaderButtonHandle {
  /** Lets the reminder show: no interstitial stands before it. */
  setCanShowTooltipFromArticleInSplashAd(): void;
}

export interface TTSHeaderButtonProps {
  /**
   * Taken as an ordinary prop, without forwardRef, and filled by useImperativeHandle below.
   */
  ref?: Ref<TTSHeaderButtonHandle>;
  /** The reader hasn't been told of reading aloud yet. */
  shouldShowReminder: boolean;
  /**
   * Handed to the tooltip. The owner has to answer by passing shouldShowReminder as false, or the
   * icon stays highlighted.
   */
  onReminderDismissed: () => void;
  /**
   * Runs at every press, whether it starts, resumes or pauses.
   */
  onPressCallback?: () => void;
  /**
   * Hears every report while mounted, also those that hide the button.
   */
  onStateChangeCallback?: (state: TTSState) => void;
}

const REMINDER_SECONDS = 5;
/**
 * A window of exactly 360 still takes the small icon, as the comparison is strict.
 */
const NARROW_WINDOW = 360;

/**
 * The names run crosswise: while Playing, the next press pauses, so the icon is icoAudioBtnPaused.
 * A state without an entry, such as Finish, gives undefined, and the button falls back to its
 * normal icon and tint.
 */
const ICONS: Partial<Record<TTSState, ImageSourcePropType>> = {
  [TTSState.Playing]: Images.icoAudioBtnPaused,
  [TTSState.Paused]: Images.icoAudioBtnPlaying,
  [TTSState.Preparing]: Images.icoAudioBtnLoading,
};

/** Starts, pauses and resumes the reading of the article, in the header of its page. */
export function TTSHeaderButton({
  ref,
  shouldShowReminder,
  onReminderDismissed,
  onPressCallback,
  onStateChangeCallback,
}: TTSHeaderButtonProps) {
  const { style } = useAppDesign(createStyle);
  // Also limits the reminder: a window of 360 leaves it 360 - 112 = 248 instead of its full 272,
  // which fits from 384 on.
  const { width } = useWindowDimensions();
  // Undefined until the first report after mounting; the button shows in that case too.
  const state = useTtsState(onStateChangeCallback);
  // Starts false, and nothing here sets it back once the page has allowed the reminder.
  const [canShowReminder, setCanShowReminder] = useState(false);
  useImperativeHandle(ref, () => ({
    setCanShowTooltipFromArticleInSplashAd: () => setCanShowReminder(true),
  }));
  // Has to stay below the hooks, which must run in the same order at each render. The subscription
  // lives on while nothing is drawn, so a later report can bring the button back.
  if (!shouldShowTtsComponent(state)) return null;

  // The highlight doesn't wait for canShowReminder: the icon can call attention while the tooltip
  // is still held back.
  const isReminding = shouldShowReminder && state !== TTSState.Paused;
  const activeIcon = isReminding ? Images.icoAudioBtnPlaying : state && ICONS[state];
  return (
    <View style={style.container}>
      {shouldShowReminder && canShowReminder && (
        <View style={[style.reminder, { maxWidth: width - BACK_ARROW_AND_BUTTONS_WIDTH }]}>
          <Tooltip
            message={t('tts.reminder')}
            dismissInSec={REMINDER_SECONDS}
            onDismissed={onReminderDismissed}
          />
        </View>
      )}
      <Pressable
        accessibilityLabel={t('tts.read')}
        accessibilityRole="button"
        hitSlop={{ top: 12, bottom: 12 }}
        style={style.button}
        onPress={() => {
          // The player is asked first, then the page is told.
          TTSPlayer.playAudio();
          onPressCallback?.();
        }}
      >
        <Image
          source={activeIcon ?? Images.icoAudioBtnNormal}
          style={[
            width > NARROW_WINDOW ? style.icon : style.smallIcon,
            activeIcon ? style.highlighted : style.normal,
          ]}
        />
        {state === TTSState.Preparing && (
          <ActivityIndicator size={10} color={style.highlighted.tintColor} style={style.spinner} />
        )}
      </Pressable>
    </View>
  );
}

/** Wide enough for one line. */
const REMINDER_WIDTH = 272;
/** What the reminder leaves free of a narrow header. */
const BACK_ARROW_AND_BUTTONS_WIDTH = 112;

/**
 * With right at 100% the reminder ends where the container begins, and being absolute it takes no
 * room in the header. As pointerEvents is none, touches pass through to the buttons it covers.
 */
const createStyle = ({ sizing, spacing, theme }: AppDesign) =>
  StyleSheet.create({
    // The reminder lies over the buttons beside.
    container: { zIndex: 1 },
    button: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.s },
    icon: { width: sizing.s, height: sizing.s },
    smallIcon: { width: sizing.xs, height: sizing.xs },
    normal: { tintColor: theme.colors.typographyAndIcon.P2 },
    highlighted: { tintColor: theme.colors.typographyAndIcon.F1 },
    spinner: { position: 'absolute' },
    // A text gets no more height than what is around it has.
    reminder: {
      position: 'absolute',
      top: -spacing.l,
      bottom: -spacing.l,
      right: '100%',
      width: REMINDER_WIDTH,
      alignItems: 'flex-end',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
  });
