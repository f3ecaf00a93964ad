/*
 * Lists the two reading languages and ticks the one in the store. A press dispatches the new
 * language, and the selector then draws the screen again with the tick moved; the screen keeps no
 * state of its own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ChoiceRow } from '../../design/rows/ChoiceRow';
import { MenuRow } from '../../design/rows/MenuRow';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { getTtsLanguageSelector, TTSLanguage, updateLanguage } from '../ttsSettingState';

/**
 * The labels are translated once, when the module loads, and not at each drawing.
 */
const LANGUAGES = [
  { key: TTSLanguage.HK, label: t('tts.cantoneseFull') },
  { key: TTSLanguage.CN, label: t('tts.mandarinFull') },
];

/** The language in which articles are read aloud. */
export function TTSSetting() {
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  // The tick follows this value alone, so a press shows only after the store has taken it.
  const language = useAppSelector(getTtsLanguageSelector);
  return (
    <ScrollView
      {...testProps(accessibilityLabels.TTS_SETTING_SCREEN)}
      accessible={false}
      contentContainerStyle={{ paddingBottom: bottom }}
      style={style.screen}
    >
      <MenuRow label={t('tts.language')} rightComponent="none" />
      {LANGUAGES.map(({ key, label }, index) => (
        <View key={key}>
          <View style={index > 0 ? [style.line, style.inset] : style.line} />
          <ChoiceRow
            label={label}
            isTicked={key === language}
            onPressRow={() => dispatch(updateLanguage(key))}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The line above the first language runs the full width; the one between the languages adds the
 * inset and starts further in.
 */
const createStyle = ({ spacing, stroke, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    line: { height: stroke.s, backgroundColor: colors.stroke.S1 },
    inset: { marginLeft: spacing.m },
  });
