/*
 * Gives a function that opens an action sheet in the app's look. The caller's options are spread
 * last, so a style given there replaces the themed one whole.
 */
import { useAppDesign } from '../kit';
import { useActionSheet } from './ActionSheetProvider';
import { actionSheetStyles } from './actionSheetStyles';
import type { ShowActionSheet } from './actionSheetTypes';

export function useThemedActionSheet() {
  const showActionSheet = useActionSheet();
  const { style } = useAppDesign(actionSheetStyles);
  const showThemedActionSheetWithOptions: ShowActionSheet = (options, callback) =>
    showActionSheet({ ...style, ...options }, callback);
  return { showThemedActionSheetWithOptions };
}
