/*
 * Shows the themes as rows with one of them ticked. Two stored flags decide which, and a press on
 * another row becomes one of two actions on the user's settings. The tick then follows from the
 * store, as the screen holds no choice itself.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  isDarkModeFollowSystemSelector,
  isDarkModeSelector,
  toggleDarkMode,
  toggleDarkModeFollowSystem,
} from '../../Config/userSetting';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, isNativeSystemDarkMode, useAppDesign } from '../../design/kit';
import { ChoiceRow } from '../../design/rows/ChoiceRow';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';

/**
 * The keys are compared with the chosen one and passed to `choose`, so they must match the words
 * used there. Following the system is offered only where `isNativeSystemDarkMode` holds.
 */
const OPTIONS = [
  { key: 'DARK', label: t('darkModeSetting.darkMode') },
  { key: 'LIGHT', label: t('darkModeSetting.lightMode') },
  ...(isNativeSystemDarkMode ? [{ key: 'SYSTEM', label: t('darkModeSetting.followSystem') }] : []),
];

/** Which theme the app shows. */
export function DarkModeSetting() {
  const { style } = useAppDesign(createStyle);
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const isDark = useAppSelector(isDarkModeSelector);
  const followsSystem = useAppSelector(isDarkModeFollowSystemSelector);
  const ownChoice = isDark ? 'DARK' : 'LIGHT';
  // Following the system outweighs the dark flag: with both set, SYSTEM is ticked and DARK isn't.
  const chosen = followsSystem ? 'SYSTEM' : ownChoice;

  const choose = (option: string) => {
    // The action for following the system carries no value that says on or off, so a press on the
    // ticked row must not send it again.
    if (option === chosen) return;
    dispatch(option === 'SYSTEM' ? toggleDarkModeFollowSystem() : toggleDarkMode(option === 'DARK'));
  };

  // With `accessible` off, a screen reader reaches the rows one by one instead of taking the list
  // as a whole. It comes after the spread test properties, so it wins over theirs.
  return (
    <ScrollView
      {...testProps(accessibilityLabels.ACCOUNT_SETTING.DARK_MODE_SETTING)}
      accessible={false}
      contentContainerStyle={{ paddingBottom: bottom }}
      style={style.screen}
    >
      <Text allowFontScaling={false} style={style.title}>
        {t('darkModeSetting.title')}
      </Text>
      {OPTIONS.map(({ key, label }) => (
        <View key={key} style={style.row}>
          <ChoiceRow isTicked={key === chosen} label={label} onPressRow={() => choose(key)} />
        </View>
      ))}
      <View style={style.row} />
    </ScrollView>
  );
}

/**
 * A row draws only its upper line, so the empty row at the end closes the list below the last
 * choice.
 */
const createStyle = ({ spacing, stroke, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    title: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H6,
      paddingTop: spacing.m,
      paddingBottom: spacing.xs,
      paddingHorizontal: spacing.m,
      color: colors.typographyAndIcon.S1,
    },
    row: { borderTopWidth: stroke.s, borderTopColor: colors.stroke.S1 },
  });
