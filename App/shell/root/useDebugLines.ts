/*
 * Tells the tracker whether the debug dialog is shown and gives it a handler that dispatches its
 * lines to the store. Both are set again whenever the dialog opens or closes.
 */
import { useEffect } from 'react';
import { Tracker } from '../../analytics/Tracker';
import { addDataDebugMessages, showDebugDialogSelector } from '../../settings/debugState';
import { useAppDispatch, useAppSelector } from '../store/hooks';

/** Brings what is tracked to the debug dialog. */
export function useDebugLines(): void {
  const dispatch = useAppDispatch();
  const isDebugDialogShown = useAppSelector(showDebugDialogSelector);
  useEffect(() => {
    Tracker.setShowDebugLog(isDebugDialogShown);
    Tracker.setAddDebugMessageHandler((lines) => dispatch(addDataDebugMessages(lines)));
  }, [dispatch, isDebugDialogShown]);
}
