/*
 * Draws a search box that can't be typed in: the whole box is one button. A press is first
 * reported to the tracker and then opens the `UniversalSearch` screen, and both are told the
 * screen it came from. The same text is drawn and spoken.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { t } from '../../localisation/i18n';
import type { ScreenNavigation } from '../../shell/navigation/navigation';

interface SearchInputProps {
  /**
   * Without it a press is still tracked, but no screen opens.
   */
  navigation?: ScreenNavigation;
  placeholder?: string;
  screenName: string;
  searchIconImage: ImageSourcePropType;
  testIdScreenName: string;
}

/** Looks like a text field and opens the search. */
export function SearchInput({
  navigation,
  placeholder,
  screenName,
  searchIconImage,
  testIdScreenName,
}: SearchInputProps) {
  const { style } = useAppDesign(createStyle);
  // Just null and undefined fall back to the translated text; an empty placeholder would stay
  // empty, on screen and in the spoken text.
  const text = placeholder ?? t('searchPlaceholder');
  const openSearch = () => {
    Tracker.trackEvent(EVT_CATEGORY.HEADER, EVT_ACTION.TAP_SEARCH_BOX, { screen: screenName });
    navigation?.navigate('UniversalSearch', { screenName });
  };
  return (
    <TouchableOpacity
      {...testProps(`${testIdScreenName}-${accessibilityLabels.SEARCH_BAR.TOUCH}`)}
      {...spokenText(text)}
      accessibilityRole="search"
      activeOpacity={0.7}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={openSearch}
      style={style.box}
    >
      <Image source={searchIconImage} style={style.icon} />
      <Text allowFontScaling={false} numberOfLines={1} style={style.text}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The radius of 16 is half the height of 32, which makes the ends round. `flex: 1` gives the text
 * the width that the icon leaves, and a longer text is cut to its one line.
 */
const createStyle = ({ sizing, spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    box: {
      height: 32,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.s,
      borderRadius: 16,
      backgroundColor: colors.background.L4,
    },
    icon: { width: sizing.xs, height: sizing.xs, marginRight: spacing.xs, resizeMode: 'contain' },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      flex: 1,
      color: colors.typographyAndIcon.S1,
    },
  });
