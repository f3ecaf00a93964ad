/*
 * Opens a typed address in one of two ways: the app's own WebView screen or the in-app browser.
 * Both buttons share a guard that shows a toast instead when the field is empty. The address is
 * kept in local state and passed on exactly as typed.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../design/kit';
import { ToastrBar } from '../../../design/toast/ToastrBar';
import { addToast } from '../../../design/toast/toastrState';
import { t } from '../../../localisation/i18n';
import { useAppDispatch } from '../../../shell/store/hooks';
import { defaultNativeWebViewOptions, openInAppBrowser } from '../../../webview/openInAppBrowser';
import { TestButton, TestInput } from './TestForm';

export function WebviewTestScreen() {
  const { style } = useAppDesign(createStyle);
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [url, setUrl] = useState('');

  // Takes the action and returns the press handler, so nothing opens during render. The handlers
  // are rebuilt at each render and so see the latest url. Only '' counts as missing: a single
  // space passes the check.
  const withUrl = (open: () => void) => () => {
    if (url) open();
    else dispatch(addToast({ title: t('debug.debugModeWebviewAlertMessage'), toastrType: 'SUCCESS' }));
  };
  // The default browser options are spread into a new object, so the shared constant itself isn't
  // handed out.
  return (
    <View style={style.screen}>
      <View style={style.content}>
        <Text style={style.caption}>{t('debug.debugModeWebviewInput')}</Text>
        <TestInput inputMode="url" value={url} onChangeText={setUrl} />
        <TestButton
          title={t('debug.debugModeWebviewTestBtn')}
          onPress={withUrl(() => navigation.navigate('WebView', { url }))}
        />
        <TestButton
          title={t('debug.debugModeWebviewTestBtnNative')}
          onPress={withUrl(() => openInAppBrowser(url, { ...defaultNativeWebViewOptions }))}
        />
      </View>
      <ToastrBar />
    </View>
  );
}

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    content: { flex: 1 },
    caption: { padding: 10, color: colors.typographyAndIcon.P1 },
  });
