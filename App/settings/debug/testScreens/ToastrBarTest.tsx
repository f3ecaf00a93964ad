/*
 * Gives testers a form for queueing toasts of either type, with or without an action button, and
 * shows how many messages the toast state holds. Text and type live in local state until a button
 * is pressed, then travel in one addToast action. The toast bar below the form displays the
 * result, and a toast's action opens an article whose id depends on the build environment.
 */
import { useState } from 'react';
import {
  Button,
  Keyboard,
  ScrollView,
  StyleSheet,
  Switch,
  Text,
  TextInput,
  type TextInputProps,
  View,
} from 'react-native';
import { getBuildConfig } from '../../../Config/buildConfig';
import { ToastrBar } from '../../../design/toast/ToastrBar';
import { addToast, messagesSelector, type ToastCta } from '../../../design/toast/toastrState';
import { navigate } from '../../../shell/navigation/navigation';
import { useAppDispatch, useAppSelector } from '../../../shell/store/hooks';

/**
 * Enforced by the input's maxLength. The sample placeholder, 立即查看, fills it exactly with four
 * characters.
 */
const MAX_BUTTON_TEXT_LENGTH = 4;

/**
 * Every environment other than production gets '888', not just staging.
 */
const openArticle = () =>
  navigate('ArticleDetail', { articleId: getBuildConfig('ENV') === 'production' ? '631618' : '888' });

/**
 * The style comes after the spread, so each field keeps the same look, while autoCorrect and the
 * placeholder colour can be overridden by the caller.
 */
function Field({ caption, ...props }: TextInputProps & { caption: string }) {
  return (
    <>
      <Text style={styles.caption}>{caption}</Text>
      <TextInput autoCorrect={false} placeholderTextColor="lightgrey" {...props} style={styles.input} />
    </>
  );
}

export function ToastrBarTest() {
  const dispatch = useAppDispatch();
  const waiting = useAppSelector(messagesSelector);
  const [title, setTitle] = useState('');
  const [buttonText, setButtonText] = useState('');
  const [isSuccess, setIsSuccess] = useState(true);

  // Without a cta the toast carries no action. The keyboard is dismissed first, so it doesn't
  // cover the toast bar at the foot of the screen. The title is sent as typed, since trimming is
  // used just to decide whether the buttons are enabled.
  const show = (cta?: ToastCta) => {
    Keyboard.dismiss();
    dispatch(addToast({ title, toastrType: isSuccess ? 'SUCCESS' : 'ERROR', cta }));
  };
  // With 'handled', a tap on a button works at once while the keyboard is open, instead of being
  // spent on closing it. The toast bar sits outside the ScrollView, so it stays in place when the
  // form scrolls. The plain button calls show() through an arrow function, because passing show
  // itself would hand the press event over as the cta.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Field
          caption="Toast message (max 2 lines)"
          multiline
          placeholder="已成功轉發內容"
          value={title}
          onChangeText={setTitle}
        />
        <Field
          caption="CTA button text (max 4 characters)"
          maxLength={MAX_BUTTON_TEXT_LENGTH}
          placeholder="立即查看"
          value={buttonText}
          onChangeText={setButtonText}
        />
        <Text style={styles.hint}>
          {'CTA action will be navigate to article detail\narticle id 888 for staging, 631618 for production'}
        </Text>
        <View style={styles.row}>
          <Text>{`Remaining toast to show: ${waiting.length}`}</Text>
          <View style={styles.row}>
            <Text>Error</Text>
            <Switch value={isSuccess} onValueChange={setIsSuccess} />
            <Text>Success</Text>
          </View>
        </View>
        <View style={styles.row}>
          <Button disabled={!title.trim()} title="Show toast" onPress={() => show()} />
          <Button
            disabled={!title.trim() || !buttonText.trim()}
            title="Show toast with CTA"
            onPress={() => show({ buttonText, callback: openArticle })}
          />
        </View>
      </ScrollView>
      <ToastrBar />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  content: { paddingHorizontal: 16 },
  caption: { marginVertical: 5, color: '#000000' },
  input: {
    height: 40,
    fontSize: 18,
    color: '#000000',
    textAlignVertical: 'top',
    borderBottomWidth: 1,
    borderBottomColor: '#000000',
  },
  hint: { marginTop: 4, fontSize: 12, color: '#000000' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginTop: 12,
  },
});
