/*
 * Keeps, per category, an error entry for the OTT video list. The action creator carries the
 * category in meta, and the reducer turns it into a key of ottVideoList and clears fetching in the
 * same step. The state is an immutable record, while the map inside it is a plain object.
 */
import { Record as ImmutableRecord } from 'immutable';
import type { UnknownAction } from 'redux';
import type { ListId } from './listTypes';

export const OttVideoListTypes = {
  GET_OTT_VIDEO_LIST_MAINTENANCE: 'GET_OTT_VIDEO_LIST_MAINTENANCE',
} as const;

export const OttVideoListActions = {
  getOttVideoListMaintenance: (meta: { categoryId?: ListId | null }) => ({
    type: OttVideoListTypes.GET_OTT_VIDEO_LIST_MAINTENANCE,
    meta,
  }),
};

interface OttListFields {
  fetching: boolean;
  ottVideoList: { [categoryId: string]: { serverError: { serverError: object } } };
}

const OttListRecord = ImmutableRecord<OttListFields>({ fetching: false, ottVideoList: {} }, 'OttListRecord');
export type OttListState = ReturnType<typeof OttListRecord>;

const ottListInitialState: OttListState = OttListRecord();

export function ottListReducer(
  state: OttListState = ottListInitialState,
  unknownAction: UnknownAction,
): OttListState {
  // Returning the same record for foreign actions lets subscribers that compare by reference skip
  // their update.
  if (unknownAction.type !== OttVideoListTypes.GET_OTT_VIDEO_LIST_MAINTENANCE) return state;
  const { meta } = unknownAction as unknown as ReturnType<
    typeof OttVideoListActions.getOttVideoListMaintenance
  >;
  // set replaces the whole map, so the other categories are spread in first. They would be lost
  // without that. A categoryId of 12 is stored under "12", and a null one under "null".
  return state.merge({ fetching: false }).set('ottVideoList', {
    ...state.ottVideoList,
    [String(meta.categoryId)]: { serverError: { serverError: {} } },
  });
}
