/*
 * Gives the routines of a list one lasting object through which they read the newest props and
 * store state. `useListHost` keeps the props in a ref, and `now()` joins them with the store's
 * state and the list selected from it. Callbacks and effects can so hold on to the host without
 * working on old values.
 */
import { useLayoutEffect, useMemo, useRef } from 'react';
import { EVT_CATEGORY } from '../../analytics/events';
import { DEFAULT_ARTICLE_CATEGORY_ID } from '../../Config/constants';
import { type AppDispatch, useAppStore } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { getListParams } from '../listAddressing';
import { type ListParams, ListType } from '../listTypes';
import type { CommonListScreenProps } from './commonListScreenProps';
import { type ShownList, shownListSelector } from './shownList';

/** Which list the host asks for. */
interface ListIdentity {
  listType: ListType;
  listParams: ListParams;
  isChannelDetail: boolean;
}

export function getListIdentity(props: CommonListScreenProps): ListIdentity {
  // The defaults are passed on after `...props`, so that `getListParams` gets them also where the
  // host left these props out.
  const { listType = ListType.CATEGORY_ARTICLE, categoryId = DEFAULT_ARTICLE_CATEGORY_ID } = props;
  return {
    listType,
    listParams: getListParams({ ...props, listType, categoryId }),
    isChannelDetail: props.routeName === 'ChannelDetail',
  };
}

/** The list as it stands at the moment of asking. */
export interface ListMoment extends ListIdentity {
  props: CommonListScreenProps;
  isCurrentScreen: boolean;
  /** Category of the list's events. */
  eventCategory: string;
  state: RootState;
  list: ShownList;
}

/** What the routines of a list work with. It stays the same for the life of the screen. */
export interface ListHost {
  /**
   * Reads afresh at each call. Keep one result for values that must agree, and ask again in a
   * callback that runs later.
   */
  now(): ListMoment;
  dispatch: AppDispatch;
}

export function useListHost(props: CommonListScreenProps, isCurrentScreen: boolean): ListHost {
  const store = useAppStore();
  const latest = useRef({ props, isCurrentScreen });
  // Runs after every commit and before passive effects, so those see the new props. A call of
  // `now()` during render would still get the previous ones.
  useLayoutEffect(() => {
    latest.current = { props, isCurrentScreen };
  });
  return useMemo(
    () => ({
      dispatch: store.dispatch,
      now: () => {
        const identity = getListIdentity(latest.current.props);
        // Read once, so that `state` and `list` can't come from different states.
        const state = store.getState();
        return {
          ...latest.current,
          ...identity,
          eventCategory: latest.current.props.trackingCategory ?? EVT_CATEGORY.ARTICLE_LIST,
          state,
          list: shownListSelector(state, identity.listParams, identity.isChannelDetail),
        };
      },
    }),
    [store],
  );
}
