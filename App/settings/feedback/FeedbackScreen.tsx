/*
 * Collects a message, an email address and an optional nickname, and sends them to the help desk.
 * The inputs feed local state, while the send and close buttons live in the navigation header, so
 * an effect rebuilds that header whenever the data behind it changes. The mutation's flags drive
 * the rest: loading marks the fields and the button as pending, and success closes the form and
 * brings up the thank-you prompt. A failed send leaves the form open with its text intact.
 */
import { type RouteProp, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { HeaderTextButton } from '../../design/header/HeaderTextButton';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { showThankYou } from '../../engagement/review/reviewPrompt';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { UnderlineTextInput } from '../../login/widgets/UnderlineTextInput';
import { validateEmail } from '../../login/widgets/validateEmail';
import type { FeedbackScreens } from '../routeParams';
import { useSubmitZendeskMutation } from './zendeskApi';

type Field = 'message' | 'contact' | 'nickname';

/**
 * Shared by the header's close button and the thank-you prompt, which receives it as a callback.
 */
const trackClose = () => Tracker.trackEvent(EVT_CATEGORY.FEEDBACK_PAGE, EVT_ACTION.FEEDBACK_TAP_CLOSE);

export function FeedbackScreen({ route }: { route: RouteProp<FeedbackScreens, 'FeedbackForm'> }) {
  const { style } = useAppDesign(createStyle);
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const [submitZendesk, { isLoading, isSuccess }] = useSubmitZendeskMutation();
  const [message, setMessage] = useState('');
  const [contact, setContact] = useState('');
  const [nickname, setNickname] = useState('');
  // Holds at most one field, or undefined when none has focus. The message field is marked as
  // focused from the start.
  const [focused, setFocused] = useState<Field | undefined>('message');
  // The nickname plays no part here. A message of spaces counts as text, because it is compared
  // with '' untrimmed.
  const canSend = message !== '' && validateEmail(contact);

  // Returning true follows the Android back handler convention for a press that has been dealt
  // with, so the default action doesn't run as well. useCallback keeps the same handler between
  // renders.
  useAndroidBackHandler(
    useCallback(() => {
      navigation.goBack();
      return true;
    }, [navigation]),
  );

  // Runs when the mutation reports success, not at the tap. The form is left first, so the
  // thank-you prompt is called for after the return to the previous screen.
  useEffect(() => {
    if (!isSuccess) return;
    navigation.goBack();
    showThankYou(trackClose);
  }, [isSuccess, navigation]);

  // send captures the typed values, so they must stay in the dependency list: without nickname
  // there, a name typed last would be sent in its older form. A layout effect updates the header
  // before the screen is painted, so the button doesn't lag behind the text.
  useLayoutEffect(() => {
    // Params may be absent. The empty object then leaves articleId and entrance undefined, and
    // both are optional in the submission.
    const { articleId, entrance } = route.params ?? {};
    const send = () => {
      submitZendesk({
        articleId,
        contact,
        entrance,
        message,
        requestType: 'other',
        requesterName: nickname,
      });
      // Records the tap itself. It doesn't wait for the request, so failed sends are counted too.
      Tracker.trackEvent(EVT_CATEGORY.FEEDBACK_PAGE, EVT_ACTION.FEEDBACK_TAP_FINISH);
    };
    navigation.setOptions({
      headerLeft: () => (
        <HeaderLeft
          iconSource={Images.icoCloseBar}
          onPress={() => {
            navigation.goBack();
            trackClose();
          }}
        />
      ),
      // nickNameIsEmpty receives !canSend here, so it follows the message and the email address
      // rather than the nickname.
      headerRight: () => (
        <HeaderTextButton
          disabled={!canSend}
          handlePressed={send}
          isLoading={isLoading}
          nickNameIsEmpty={!canSend}
          text={t('feedback.send')}
        />
      ),
    });
  }, [canSend, contact, isLoading, message, navigation, nickname, route.params, submitZendesk]);

  // Builds the props that all three inputs share. During a request every field is pending,
  // whichever has focus.
  const field = (name: Field) => ({
    isFocused: focused === name,
    isPending: isLoading,
    onFocus: () => setFocused(name),
    // Clears the mark only if this field still holds it. When moving from message to contact, the
    // new field's focus may be handled before the old one's blur, and the blur then finds
    // 'contact' and leaves it alone.
    onBlur: () => setFocused((current) => (current === name ? undefined : current)),
  });
  // An untouched or emptied contact field shows no error. The message appears once there is text
  // that fails validation.
  const isContactWrong = contact !== '' && !validateEmail(contact);

  return (
    <KeyboardAvoidingView behavior="padding" style={style.screen}>
      <ScrollView
        {...testProps(accessibilityLabels.FEEDBACK.SCREEN)}
        accessible={false}
        contentContainerStyle={[style.content, { paddingBottom: bottom + style.content.paddingBottom }]}
        keyboardShouldPersistTaps="handled"
      >
        <UnderlineTextInput
          {...field('message')}
          {...testProps(accessibilityLabels.FEEDBACK.FEEDBACK.INPUT)}
          multiline
          placeholder={t('feedback.placeholder')}
          style={style.message}
          onChangeText={setMessage}
        />
        <Text maxFontSizeMultiplier={getMultiplier(style.explanation)} style={style.explanation}>
          {t('feedback.explanation')}
        </Text>
        <View {...testProps(accessibilityLabels.FEEDBACK.CONTACT.TOUCH)} accessible={false}>
          <UnderlineTextInput
            {...field('contact')}
            {...testProps(accessibilityLabels.FEEDBACK.CONTACT.INPUT)}
            isError={isContactWrong}
            isShowClear
            inputMode="email"
            placeholder={t('feedback.contactMethod')}
            onChangeText={setContact}
          />
          {isContactWrong && <Text style={style.error}>{t('incorrectEmailMessage')}</Text>}
        </View>
        <View {...testProps(accessibilityLabels.FEEDBACK.NICKNAME.TOUCH)} accessible={false}>
          <UnderlineTextInput
            {...field('nickname')}
            {...testProps(accessibilityLabels.FEEDBACK.NICKNAME.INPUT)}
            isShowClear
            placeholder={t('feedback.nickname')}
            style={style.nickname}
            onChangeText={setNickname}
          />
        </View>
      </ScrollView>
      <ToastrBar />
    </KeyboardAvoidingView>
  );
}

/**
 * content.paddingBottom must stay a number: the render adds the bottom inset to it, so 32 with an
 * inset of 20 gives 52, whereas a string would be joined to it instead.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    content: { paddingHorizontal: spacing.m, paddingBottom: spacing.xl },
    message: { height: 120, marginTop: 20, textAlignVertical: 'top' },
    explanation: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      marginTop: spacing.s,
      marginBottom: spacing.l,
      color: colors.typographyAndIcon.S2,
    },
    error: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B4,
      marginTop: 10,
      color: colors.button.D1,
    },
    nickname: { marginTop: spacing.m },
  });
