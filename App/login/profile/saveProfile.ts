import { membershipApi, type ProfileChanges } from '../../session/membershipApi';
import { errorSelector } from '../../session/sessionSelectors';
import type { AppDispatch } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';

/** Resolves to whether the changes were stored. A refusal has shown its toast by then. */
export const saveProfile =
  (changes: ProfileChanges) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    await dispatch(membershipApi.endpoints.updateProfile.initiate(changes, { track: false }));
    return !errorSelector(getState());
  };
