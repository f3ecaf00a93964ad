import type { NavigationAction } from '@react-navigation/native';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ImageSourcePropType } from 'react-native';
import type { RootState } from '../../shell/store/rootState';

/** Nothing is sent without a category. */
export type AlertEventTrackParams = { eventCategory?: string; eventAction?: string };

export type AlertButtonSettings = {
  /** Called at once with the button's caption. */
  func?: (caption?: string) => void;
  /** Called, or dispatched as a navigation action, once the alert has closed. */
  action?: (() => void) | NavigationAction;
  eventTrackParams?: AlertEventTrackParams;
};

export type PopUpAlertProps = {
  alertName?: string;
  /** Shows the close cross; the cross and the back button cancel the alert. */
  cancelable?: boolean;
  /** The back button cancels the alert, without a cross. */
  isCanCancel?: boolean;
  canCancelOutside?: boolean;
  /** A text is the URL of a remote image. */
  icon?: ImageSourcePropType | string;
  isLargeImage?: boolean;
  largeMessage?: string;
  message?: string;
  negativeText?: string;
  positiveText?: string;
  onPressNegative?: AlertButtonSettings;
  onPressPositive?: AlertButtonSettings;
  onCancelEventTrackParams?: AlertEventTrackParams;
  onShowEventTrackParams?: AlertEventTrackParams;
};

export type PopUpAlertState = { isOpen: boolean; popUpAlert: PopUpAlertProps | null };

const initialState: PopUpAlertState = { isOpen: false, popUpAlert: null };

const popUpAlertSlice = createSlice({
  name: 'popUpAlert',
  initialState,
  reducers: {
    openPopUpAlert: (_state, { payload }: PayloadAction<PopUpAlertProps>) =>
      ({ isOpen: true, popUpAlert: payload }) as PopUpAlertState,
    closePopUpAlert: () => initialState,
  },
});

export const { openPopUpAlert, closePopUpAlert } = popUpAlertSlice.actions;
export const { reducer } = popUpAlertSlice;

const NO_ALERT: PopUpAlertProps = {};
export const popUpInfoSelector = (state: RootState) => state.popUpAlert.popUpAlert ?? NO_ALERT;
export const isOpenAlertSelector = (state: RootState) => state.popUpAlert.isOpen;
