/*
 * Builds the top of the page: a background picture, a bar with the greeting and the header
 * buttons, and below it a card. Login state, profile and points come from the store, and the login
 * state alone decides whether the card holds AuthorHeader or MemberInvitation. The callbacks come
 * from the parent and are passed down by spreading.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { type AppDesign, ThemedImage, ThemeImages, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { getMultiplier } from '../../design/theme/getMultiplier';
import { t } from '../../localisation/i18n';
import { isLoggedInSelector, profileSelector } from '../../session/sessionSelectors';
import { useAppSelector } from '../../shell/store/hooks';
import { shownBalanceSelector } from '../points/myMembershipPointState';
import { AuthorHeader, type MemberLayout } from './AuthorHeader';
import { HeaderButtons, type HeaderButtonsProps } from './HeaderButtons';
import { isWideWindow } from './isWideWindow';
import { MemberInvitation } from './MemberInvitation';

interface MeHeaderProps extends HeaderButtonsProps {
  /**
   * Reaches only AuthorHeader, so no member layout is reported from here while the invitation is
   * shown.
   */
  handleOnLayout: (layout: MemberLayout) => void;
  navigateToEditProfile: () => void;
  onPressLogin: () => void;
  onPressMemberPoint: () => void;
}

/** The greeting, over the member's card or the invitation to become one. */
export function MeHeader({ handleOnLayout, onPressLogin, ...actions }: MeHeaderProps) {
  // With handleOnLayout and onPressLogin taken out, the rest in actions serves both HeaderButtons
  // and AuthorHeader. A callback added to the props travels to both of them.
  const { style } = useAppDesign(createStyle);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const profile = useAppSelector(profileSelector);
  const points = useAppSelector(shownBalanceSelector);
  return (
    <>
      <ThemedImage source={ThemeImages.meScreenProfileBackground} style={style.ground} />
      <View style={style.topBar}>
        <TouchableOpacity accessibilityRole="button" hitSlop={8} onPress={actions.navigateToEditProfile}>
          <Text maxFontSizeMultiplier={getMultiplier(style.greeting)} style={style.greeting}>
            {t('hello!')}
          </Text>
        </TouchableOpacity>
        <HeaderButtons {...actions} />
      </View>
      <View style={style.card}>
        {isLoggedIn ? (
          <AuthorHeader
            {...actions}
            member={profile}
            points={points}
            callbackHandleOnLayout={handleOnLayout}
          />
        ) : (
          <MemberInvitation onPressLogin={onPressLogin} />
        )}
      </View>
    </>
  );
}

/**
 * In a wide window the card takes half of what remains between the side margins: with a width of
 * 1000 and a spacing of 16 that is (1000 - 32) / 2 = 484. Otherwise the width stays undefined and
 * the card stretches between its margins. The dark scheme marks the card's edge with a border, the
 * other with a shadow. The ground is positioned absolutely and rendered first, so it takes no room
 * in the layout and the bar and card are drawn over it.
 */
const createStyle = ({
  cornerRadius,
  screenSize,
  shadow,
  spacing,
  stroke,
  theme: { colors, colorScheme },
  typography,
}: AppDesign) =>
  StyleSheet.create({
    ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: 200, resizeMode: 'stretch' },
    topBar: {
      height: Metrics.searchHeaderBarHeight,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: spacing.m,
    },
    greeting: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H3,
      color: colors.typographyAndIcon.P1,
    },
    card: {
      width: isWideWindow(screenSize) ? (screenSize.width - 2 * spacing.m) / 2 : undefined,
      marginHorizontal: spacing.m,
      marginTop: spacing.xs,
      borderRadius: cornerRadius.m,
      ...(colorScheme === 'dark'
        ? { borderWidth: stroke.s, borderColor: colors.stroke.S1, backgroundColor: colors.background.L3 }
        : { ...shadow.m, backgroundColor: colors.static.white }),
    },
  });
