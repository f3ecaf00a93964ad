/*
 * Stores when each requester's prompt for a permission type last finished. `PermissionPrompt`
 * writes the time at the end of a prompt and reads it through the selector to decide whether an
 * optional request comes too early.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../../shell/store/rootState';

/** When the prompt last finished, by permission type and requester; text after an older restore. */
export type PermissionRequestRecords = Record<string, Record<string, Date | string>>;

export type PermissionState = { latestRequestRecords: PermissionRequestRecords };

export const initialState: PermissionState = { latestRequestRecords: {} };

const permissionSlice = createSlice({
  name: 'permission',
  initialState,
  reducers: {
    updateRequestRecord: (
      state,
      { payload }: PayloadAction<{ permissionType: string; requester: string }>,
    ) => {
      const { permissionType, requester } = payload;
      // Merges into the type's records, so the other requesters keep their times; for a type
      // without records the spread adds nothing.
      state.latestRequestRecords[permissionType] = {
        ...state.latestRequestRecords[permissionType],
        [requester]: new Date(),
      };
    },
  },
});

export const { updateRequestRecord } = permissionSlice.actions;
export const { reducer } = permissionSlice;

export const latestRequestRecordsSelector = (state: RootState) => state.permission.latestRequestRecords;
