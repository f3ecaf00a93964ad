import { useActionSheet } from '@expo/react-native-action-sheet';
import hoistStatics from 'hoist-non-react-statics';
import merge from 'lodash/merge';
import { type ComponentType, useCallback, useContext } from 'react';
import { AppDesignContext } from '../kit/AppDesignContext';
import { type ActionSheetCallback, type ActionSheetOptions, actionSheetStyles } from './actionSheetStyles';

export interface ActionSheetProps {
  showActionSheetWithOptions: (options: ActionSheetOptions, callback: ActionSheetCallback) => void;
}

/** Gives a component `showActionSheetWithOptions`, which opens a sheet in the app's own look. */
export function connectActionSheet<Props extends ActionSheetProps>(Component: ComponentType<Props>) {
  function ConnectActionSheet(props: Omit<Props, keyof ActionSheetProps>) {
    const { showActionSheetWithOptions } = useActionSheet();
    const design = useContext(AppDesignContext);
    const showStyledSheet = useCallback<ActionSheetProps['showActionSheetWithOptions']>(
      (options, callback) =>
        showActionSheetWithOptions(
          merge({}, actionSheetStyles(design), options, {
            useModal: true,
            userInterfaceStyle: design.theme.colorScheme === 'dark' ? 'dark' : 'light',
          }),
          callback,
        ),
      [design, showActionSheetWithOptions],
    );
    const innerProps = { ...props, showActionSheetWithOptions: showStyledSheet } as ActionSheetProps as Props;
    return <Component {...innerProps} />;
  }
  return hoistStatics(ConnectActionSheet, Component);
}
