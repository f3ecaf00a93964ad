/*
 * Asks a member to accept the terms of an account merge and then to confirm or cancel it. The
 * outer component decides whether a modal exists at all and what the back key does; the inner one
 * holds the tick and draws the texts, checkbox and buttons. Both answers go to the parent through
 * callbacks, and the parent closes the dialog by its open flag and reports a running request by
 * its loading flag.
 */
import { useState } from 'react';
import { Image, Modal, Pressable, ScrollView, Text, View } from 'react-native';
import type { AccountMergeText } from '../../Config/defaultAppConfig';
import { ActivityIndicatorWithText } from '../../design/activityIndicator/ActivityIndicatorWithText';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { useThrottle } from '../../design/widgets/useThrottle';
import { TRIGGER_RESTORE_ITEM_CLICK_MS } from '../../engagement/notificationCenter/notificationCenterConstants';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { formattedTextViewParser } from '../../utilities/formattedText';
import { parseStringWithNewLines } from '../../utilities/numberText';

interface PopupAccountMergePromptProps {
  /**
   * Supplies the prompt, the terms, the warning and the checkbox label; the button labels come
   * from the translations. Only the terms pass through the line-break and formatting parsers, the
   * other texts are shown as they are.
   */
  accountMergeText: AccountMergeText;
  isOpen: boolean;
  /**
   * Locks the checkbox and both buttons, puts a spinner in place of the confirm label and makes
   * the back key do nothing, so a running request can't be answered a second time.
   */
  isLoading: boolean;
  /**
   * Called by the cancel button and the back key. Neither hides the dialog, which stays until the
   * parent turns isOpen off.
   */
  onPressCancel: () => void;
  onPressConfirm: () => void;
}

/** Offers to merge the member's account with the one that has the phone number. */
export function PopupAccountMergePrompt({ isOpen, ...props }: PopupAccountMergePromptProps) {
  // Android's back key reaches the modal through onRequestClose, past the disabled state of the
  // cancel button, so loading has to be checked here as well.
  const cancelByBackKey = () => {
    if (!props.isLoading) props.onPressCancel();
  };
  // Hidden only, it would still take the focus from the field for the code in a browser.
  if (!isOpen) return null;
  return (
    <Modal animationType="fade" statusBarTranslucent transparent onRequestClose={cancelByBackKey}>
      <MergeDialog {...props} />
    </Modal>
  );
}

/** Its tick goes with it: each opening asks for consent anew. */
function MergeDialog({
  accountMergeText,
  isLoading,
  onPressCancel,
  onPressConfirm,
}: Omit<PopupAccountMergePromptProps, 'isOpen'>) {
  const { style, theme, typography } = useAppDesign(createStyle);
  // Loading disables the box but doesn't reset it: when a request ends with the dialog still open,
  // the tick stands and the member can confirm again.
  const [isTicked, setIsTicked] = useState(false);
  // A second tap can arrive before isLoading has come back from the parent and disabled the
  // button; the throttled callback covers that gap.
  const confirm = useThrottle(onPressConfirm, TRIGGER_RESTORE_ITEM_CLICK_MS);
  // Ticked while loading still gives false, so the button is dimmed and disabled while it shows
  // its spinner.
  const canConfirm = isTicked && !isLoading;
  // One cap for the prompt, terms, warning and checkbox label, so that large system fonts can't
  // stretch them without limit. The button labels don't scale at all, as their row has a fixed
  // height of 53.
  const maxFontSizeMultiplier = getMultiplier(typography.sizeAndSpacing.body.B4, 4);
  const { checkboxTick, icoPrompt } = Images.accountMergePopup;

  return (
    <View style={style.backdrop}>
      <View accessibilityViewIsModal style={style.dialog}>
        <Image source={icoPrompt} style={style.icon} />
        <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={style.prompt}>
          {accountMergeText.promptMerge}
        </Text>
        <ScrollView style={style.terms} contentContainerStyle={style.termsContent}>
          <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={style.text}>
            {formattedTextViewParser(parseStringWithNewLines(accountMergeText.TNC))}
          </Text>
        </ScrollView>
        <View style={style.warning}>
          <Text allowFontScaling={false} style={style.asterisk}>
            *
          </Text>
          <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={[style.text, style.rest]}>
            {accountMergeText.warning}
          </Text>
        </View>
        <Pressable
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isTicked, disabled: isLoading }}
          disabled={isLoading}
          style={[style.consent, isLoading && style.dimmed]}
          onPress={() => setIsTicked(!isTicked)}
        >
          <View style={[style.box, isTicked && style.tickedBox]}>
            {isTicked && <Image source={checkboxTick} style={style.tick} />}
          </View>
          <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={[style.text, style.rest]}>
            {accountMergeText.checkbox}
          </Text>
        </Pressable>
        <View style={style.buttons}>
          <Pressable
            accessibilityRole="button"
            disabled={isLoading}
            style={[style.button, isLoading && style.dimmed]}
            onPress={onPressCancel}
          >
            <Text allowFontScaling={false} style={style.buttonText}>
              {t('accountMerge.cancelMerge')}
            </Text>
          </Pressable>
          <View style={style.divider} />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('accountMerge.confirmMerge')}
            accessibilityState={{ busy: isLoading, disabled: !canConfirm }}
            disabled={!canConfirm}
            style={[style.button, !canConfirm && style.dimmed]}
            onPress={confirm}
          >
            {isLoading ? (
              <ActivityIndicatorWithText color={theme.colors.button.P1} />
            ) : (
              <Text allowFontScaling={false} style={[style.buttonText, style.confirmText]}>
                {t('accountMerge.confirmMerge')}
              </Text>
            )}
          </Pressable>
        </View>
      </View>
    </View>
  );
}

/**
 * The dialog is 560 high but at most 96% of the backdrop: on a backdrop of 500 it becomes 480. The
 * terms give way then, since they may shrink below 157 and scroll, while the consent row takes up
 * height that is left over.
 */
const createStyle = ({ cornerRadius, spacing, theme: { colors }, typography }: AppDesign) =>
  ({
    backdrop: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.5)',
    },
    dialog: {
      width: 320,
      height: 560,
      maxHeight: '96%',
      paddingTop: spacing.l,
      borderRadius: cornerRadius.l,
      backgroundColor: colors.background.L2,
      overflow: 'hidden',
    },
    icon: { width: 156, height: 81, alignSelf: 'center' },
    prompt: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.body.B3,
      margin: spacing.m,
      textAlign: 'center',
      color: colors.typographyAndIcon.P1,
    },
    terms: {
      flexGrow: 0,
      flexShrink: 1,
      height: 157,
      marginHorizontal: spacing.m,
      borderWidth: 1,
      borderColor: colors.stroke.S1,
      borderRadius: cornerRadius.s,
    },
    termsContent: { padding: spacing.xs },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      color: colors.typographyAndIcon.P2,
    },
    rest: { flex: 1 },
    warning: { flexDirection: 'row', minHeight: 64, marginTop: spacing.s, marginHorizontal: spacing.m },
    asterisk: {
      ...typography.sizeAndSpacing.body.B4,
      marginRight: spacing.xxs,
      color: colors.button.D1,
    },
    consent: {
      flexGrow: 1,
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: spacing.m,
      marginBottom: spacing.s,
    },
    box: {
      width: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      marginRight: spacing.xs,
      borderWidth: 1,
      borderColor: colors.typographyAndIcon.S2,
      borderRadius: cornerRadius.s,
    },
    tickedBox: { borderColor: colors.button.P1, backgroundColor: colors.button.P1 },
    tick: { width: 12, height: 12, resizeMode: 'contain' },
    buttons: { flexDirection: 'row', height: 53, borderTopWidth: 1, borderTopColor: colors.stroke.S1 },
    button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    divider: { width: 1, backgroundColor: colors.stroke.S1 },
    buttonText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      color: colors.typographyAndIcon.P2,
    },
    confirmText: { ...typography.font.medium, color: colors.button.P1 },
    dimmed: { opacity: 0.48 },
  }) as const;
