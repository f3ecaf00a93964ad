/*
 * Draws the home icon of a header. A press runs the caller's handler first and then pops the stack
 * to its MainTab screen, with the Home tab as the nested target.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { Image, TouchableOpacity } from 'react-native';
import { headerIconStyles } from '../../design/header/headerIconStyles';
import { useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { bottomTabRoutes } from '../../shell/navigation/tabRoutes';

/** Leaves every content screen for the Home tab, whose list then refreshes. */
export function HomeButton({ onPress }: { onPress?: () => void }) {
  const { style } = useAppDesign(headerIconStyles);
  const navigation = useNavigation();
  return (
    <TouchableOpacity
      accessibilityLabel="主頁"
      accessibilityRole="button"
      hitSlop={12}
      onPress={() => {
        onPress?.();
        // The outer screen name picks the tab inside MainTab, and the inner params go to that
        // tab's screen.
        const home = { screen: bottomTabRoutes.home, params: { shouldRefreshList: true } };
        navigation.dispatch(StackActions.popTo('MainTab', home));
      }}
      style={style.homeContainer}
    >
      <Image source={Images.icoBtnHome} style={style.homeIcon} />
    </TouchableOpacity>
  );
}
