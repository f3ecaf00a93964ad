/*
 * Draws a bar with a back button or the logo on the left, an optional search field in the middle,
 * and the history and notification buttons on the right. The middle container takes up the free
 * width even without the field, which keeps the buttons at the edge. Both buttons pass screenName
 * on as fromScreen, so the opened screen knows where the reader came from. The store and the
 * design supply the rest: grief mode changes the tint of the logo and the badge colour.
 */
import { CommonActions } from '@react-navigation/native';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { enableGriefModeSelector } from '../../Config/configSelectors';
import { accessibilityLabels } from '../../design/accessibility/testProps';
import { type AppDesign, darkColor, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import { useAppSelector } from '../../shell/store/hooks';
import { BrowsingHistoryReminder } from './BrowsingHistoryReminder';
import { ImageButtonWithCountBadge } from './ImageButtonWithCountBadge';
import { NotificationButton } from './NotificationButton';
import { SearchInput } from './SearchInput';

interface HeaderProps {
  navigation: ScreenNavigation;
  /** The calling tab, as events name it. */
  screenName: string;
  /**
   * Reaches the search field only, so it has no effect unless showSearchInput is set.
   */
  searchPlaceholder?: string;
  /**
   * Puts the back button in the logo's place; the two are not shown together.
   */
  showBackButton?: boolean;
  showSearchInput?: boolean;
}

/** The top bar of the bottom tabs. */
export const Header = memo(function Header({
  navigation,
  screenName,
  searchPlaceholder,
  showBackButton = false,
  showSearchInput = false,
}: HeaderProps) {
  // Read from the store and not from the props, so a change redraws the bar in spite of memo.
  const isGriefMode = useAppSelector(enableGriefModeSelector);
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.bar}>
      {showBackButton ? (
        <ImageButtonWithCountBadge
          source={Images.icoBackArrow}
          testPropsId={accessibilityLabels.HEADER.BACK_BTN}
          spokenName={t('back')}
          onPress={() => navigation.dispatch(CommonActions.goBack())}
        />
      ) : (
        <Image source={Images.logo} style={[style.logo, isGriefMode && style.griefLogo]} />
      )}
      <View style={style.search}>
        {showSearchInput && (
          <SearchInput
            navigation={navigation}
            placeholder={searchPlaceholder}
            screenName={screenName}
            searchIconImage={Images.searchIcon.grey}
            testIdScreenName="home"
          />
        )}
      </View>
      <ImageButtonWithCountBadge
        source={Images.icoHistory}
        testPropsId={t('browsingHistory.title')}
        onPress={() => navigation.navigate('BrowsingHistory', { fromScreen: screenName })}
      />
      <NotificationButton
        source={Images.icoNoti}
        countBadgeContainerStyle={[style.badge, isGriefMode && style.griefBadge]}
        countBadgeTextStyle={style.badgeText}
        onPress={() => navigation.navigate('NotificationCenter', { fromScreen: screenName })}
      />
      <BrowsingHistoryReminder />
    </View>
  );
});

/**
 * Builds the styles from the current design. The grief entries only override single colours and
 * must come after the base style in the arrays above, because the later style wins.
 */
const createStyle = ({ spacing, theme: { colors, colorScheme } }: AppDesign) => {
  const isDark = colorScheme === 'dark';
  // Undefined in the light scheme, where the logo keeps its own colours. In the dark scheme the
  // white tint also serves as griefLogo, so grief mode changes the logo only in the light scheme.
  const logoTint = isDark ? { tintColor: colors.static.white } : undefined;
  return StyleSheet.create({
    bar: {
      height: 44,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.m,
      backgroundColor: isDark ? colors.background.L3 : colors.background.L1,
    },
    logo: { width: 56, height: 30, resizeMode: 'contain', ...logoTint },
    griefLogo: logoTint ?? { tintColor: darkColor.background.L4 },
    search: { flex: 1, marginHorizontal: spacing.s },
    badge: { top: -7, backgroundColor: colors.button.D1 },
    griefBadge: { backgroundColor: isDark ? '#707070' : '#494849' },
    badgeText: { color: colors.static.white },
  });
};
