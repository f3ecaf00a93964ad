/*
 * Holds the items of the services grid in the store. The service menu request fills it through
 * updateMenuItems, and the Services screen reads it with the selector, empty until the first
 * reply.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';

export type ServiceItem = {
  /**
   * May be a number or text, so Services turns it into a string for its list keys.
   */
  id: number | string;
  title: string;
  image?: string;
  url?: string;
  /** Opens the link outside the app. */
  isPopUp?: boolean;
  remarks?: string;
};
export type ServiceMenuV2State = { menuItems: ServiceItem[] };

export const initialState: ServiceMenuV2State = { menuItems: [] };

const serviceMenuV2Slice = createSlice({
  name: 'serviceMenuV2',
  initialState,
  reducers: {
    updateMenuItems: (state, { payload }: PayloadAction<ServiceItem[]>) => {
      // Replaces the whole list instead of merging, so items missing from the new menu disappear.
      // Assigning to state is fine here, as the toolkit runs reducers on an Immer draft.
      state.menuItems = payload;
    },
  },
});

export const { updateMenuItems } = serviceMenuV2Slice.actions;
export const { reducer } = serviceMenuV2Slice;

export const serviceMenuItemSelector = (state: RootState) => state.serviceMenuV2.menuItems;
