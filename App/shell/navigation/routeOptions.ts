import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ViewStyle } from 'react-native';

/** Options of a stack route, with the name under which analytics know its screen. */
export interface RouteOptions extends NativeStackNavigationOptions {
  screenName?: string;
  headerLeftContainerStyle?: ViewStyle;
  headerTitleContainerStyle?: ViewStyle;
}

export type RouteOptionsCreator = (screen: { route: RouteProp<ParamListBase> }) => RouteOptions;
