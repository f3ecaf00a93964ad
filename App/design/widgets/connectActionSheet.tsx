import { useActionSheet } from '@expo/react-native-action-sheet';
import hoistStatics from 'hoist-non-react-statics';
import merge from 'lodash/merge';
import type { ComponentType } from 'react';
import { useAppDesign } from '../kit';
import { type ActionSheetCallback, type ActionSheetOptions, actionSheetStyles } from './actionSheetStyles';

export interface ActionSheetProps {
  showActionSheetWithOptions: (options: ActionSheetOptions, callback: ActionSheetCallback) => void;
}

/** Gives a component `showActionSheetWithOptions`, which opens a sheet in the app's own look. */
export function connectActionSheet<Props extends ActionSheetProps>(Component: ComponentType<Props>) {
  function ConnectActionSheet(props: Omit<Props, keyof ActionSheetProps>) {
    const { showActionSheetWithOptions } = useActionSheet();
    const { style, theme } = useAppDesign(actionSheetStyles);
    const innerProps = {
      ...props,
      showActionSheetWithOptions: (options, callback) =>
        showActionSheetWithOptions(
          merge({}, style, options, {
            useModal: true,
            userInterfaceStyle: theme.colorScheme === 'dark' ? 'dark' : 'light',
          }),
          callback,
        ),
    } as ActionSheetProps as Props;
    return <Component {...innerProps} />;
  }
  return hoistStatics(ConnectActionSheet, Component);
}
