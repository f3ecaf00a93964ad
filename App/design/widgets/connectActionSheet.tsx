/*
 * Wraps a component so that it receives `showActionSheetWithOptions`, already styled from the
 * current design. The options of each call are merged over the themed styles before they reach the
 * sheet's provider.
 */
import hoistStatics from 'hoist-non-react-statics';
import merge from 'lodash/merge';
import { type ComponentType, useCallback, useContext } from 'react';
import { AppDesignContext } from '../kit/AppDesignContext';
import { useActionSheet } from './ActionSheetProvider';
import { actionSheetStyles } from './actionSheetStyles';
import type { ShowActionSheet } from './actionSheetTypes';

export interface ActionSheetProps {
  showActionSheetWithOptions: ShowActionSheet;
}

/** Gives a component `showActionSheetWithOptions`, which opens a sheet in the app's own look. */
export function connectActionSheet<Props extends ActionSheetProps>(Component: ComponentType<Props>) {
  function ConnectActionSheet(props: Omit<Props, keyof ActionSheetProps>) {
    const showActionSheet = useActionSheet();
    const design = useContext(AppDesignContext);
    // `merge` goes into a fresh object, so neither the styles nor the caller's options are
    // changed. It works in depth and skips undefined: a `textStyle` of `{ color: 'red' }` keeps
    // the themed font size, if there is one.
    const showStyledSheet = useCallback<ShowActionSheet>(
      (options, callback) => showActionSheet(merge({}, actionSheetStyles(design), options), callback),
      [design, showActionSheet],
    );
    const innerProps = { ...props, showActionSheetWithOptions: showStyledSheet } as ActionSheetProps as Props;
    return <Component {...innerProps} />;
  }
  return hoistStatics(ConnectActionSheet, Component);
}
