import { useActionSheet } from '@expo/react-native-action-sheet';
import { useSelector } from 'react-redux';
import { isDarkModeFollowSystemSelector } from '../../Config/userSetting';
import { useAppDesign } from '../kit';
import { type ActionSheetCallback, type ActionSheetOptions, actionSheetStyles } from './actionSheetStyles';

export function useThemedActionSheet() {
  const { showActionSheetWithOptions } = useActionSheet();
  const { style, theme } = useAppDesign(actionSheetStyles);
  const followsSystem = useSelector(isDarkModeFollowSystemSelector);
  const userInterfaceStyle = followsSystem ? undefined : (theme.colorScheme ?? 'light');
  return {
    showThemedActionSheetWithOptions: (options: ActionSheetOptions, callback: ActionSheetCallback) =>
      showActionSheetWithOptions({ userInterfaceStyle, ...style, ...options, useModal: true }, callback),
  };
}
