/*
 * Lets a tester save or clear the splash ad tag kept in the debug slice. Typing changes local
 * state, and the store changes when the button is pressed. The stored tag decides which button
 * appears: clear when there is one, save when there is none. Both go through one function that
 * updates the store and then queues a toast, drawn by the toast bar at the foot of this screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { ToastrBar } from '../../../design/toast/ToastrBar';
import { addToast } from '../../../design/toast/toastrState';
import { t } from '../../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../../shell/store/hooks';
import { debugSplashAdTagSelector, setDebugSplashAdTag } from '../../debugState';
import { TestButton, TestInput } from './TestForm';

export function InputSplashAdTagTestScreen() {
  const { style } = useAppDesign(createStyle);
  const dispatch = useAppDispatch();
  const tag = useAppSelector(debugSplashAdTagSelector);
  // The stored tag seeds this on the first render and later store changes don't touch it. The
  // field gets no value prop, so it opens blank even when a tag is stored.
  const [pendingTag, setPendingTag] = useState(tag);

  // A null newTag clears the stored tag. messageKey is a translation key, resolved here at the
  // time of the press.
  const change = (newTag: string | null, messageKey: string) => {
    dispatch(setDebugSplashAdTag(newTag));
    dispatch(addToast({ title: t(messageKey), toastrType: 'SUCCESS' }));
  };
  return (
    <View style={style.screen}>
      <View style={style.content}>
        <TestInput onChangeText={setPendingTag} />
        {Boolean(tag) && <Text style={style.tag}>{`${t('debug.debugModeSplashAdTag')}${tag}`}</Text>}
        {tag ? (
          <TestButton
            title={t('debug.debugModeSplashAdTagClean')}
            onPress={() => change(null, 'debug.debugModeSplashAdTagCleanMessage')}
          />
        ) : (
          <TestButton
            title={t('debug.debugModeSplashAdTagSave')}
            onPress={() => change(pendingTag, 'debug.debugModeSplashAdTagSaveMessage')}
          />
        )}
        <Text style={style.remark}>{t('debug.debugModeSplashAdTagRemark')}</Text>
      </View>
      <ToastrBar />
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    content: { flex: 1, paddingTop: 10 },
    tag: { padding: 10, color: colors.typographyAndIcon.P1 },
    remark: { marginLeft: 10, fontSize: 14, color: colors.typographyAndIcon.P1 },
  });
