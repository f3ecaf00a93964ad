/*
 * Draws the search button and the notification button side by side. It keeps no state: each press
 * goes straight to the callback from the props, and only the colours and the badge position are
 * set here.
 */
import { StyleSheet, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { NotificationButton } from '../../home/header/NotificationButton';
import { Images } from '../../Images/images';
import { SearchButton } from './SearchButton';

/**
 * Both headers extend these props, which lets them hand the two callbacks down with a spread.
 */
export interface HeaderButtonsProps {
  onPressNotification: () => void;
  onPressSearch: () => void;
}

export function HeaderButtons({ onPressNotification, onPressSearch }: HeaderButtonsProps) {
  const { style } = useAppDesign(createStyle);
  return (
    <View style={style.buttons}>
      <SearchButton iconStyle={style.icon} onSearchPress={onPressSearch} />
      <NotificationButton
        source={Images.icoNoti}
        countBadgeContainerStyle={style.badge}
        countBadgeTextStyle={style.badgeText}
        onPress={onPressNotification}
      />
    </View>
  );
}

/**
 * The negative top lifts the count badge 7 points.
 */
const createStyle = ({ spacing, theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    buttons: { flexDirection: 'row', alignItems: 'center', gap: spacing.s },
    icon: { tintColor: colors.typographyAndIcon.P2 },
    badge: { top: -7, backgroundColor: colors.button.D1 },
    badgeText: { color: colors.static.white },
  });
