import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import isEmpty from 'lodash/isEmpty';
import { useEffect } from 'react';
import { addToast } from '../../design/toast/toastrState';
import { t } from '../../localisation/i18n';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import type { RootState } from '../../shell/store/rootState';
import { accessTokenSelector, reactionsSelector, stickersSelector } from '../commentsSelectors';
import { commentApi } from './commentApi';

type Thunk<Result> = ThunkAction<Result, RootState, unknown, UnknownAction>;

/** They come together. */
const areMissing = (state: RootState, appType: string) =>
  isEmpty(reactionsSelector(appType)(state)) && isEmpty(stickersSelector(appType)(state));

const load = (appType: string) =>
  commentApi.endpoints.getEmotionIcons.initiate({ appType }, { forceRefetch: true, subscribe: false });

let lastPress: object;

/**
 * Shows what needs the emoticons or stickers, which are asked for again when they failed to come. Of presses that
 * wait for them only the last one counts.
 */
export const showWithEmoticons =
  (appType: string, show: () => void): Thunk<void> =>
  (dispatch, getState) => {
    if (!areMissing(getState(), appType)) return show();
    const press = {};
    lastPress = press;
    dispatch(load(appType)).then(({ isSuccess }) => {
      if (press !== lastPress) return;
      if (isSuccess) show();
      else dispatch(addToast({ title: t('commentKit.errorRetry'), toastrType: 'ERROR' }));
    });
  };

/** The emoticons for a place that shows comments. */
export function useEmoticons(appType: string) {
  const dispatch = useAppDispatch();
  const hasAccess = Boolean(useAppSelector(accessTokenSelector(appType)));
  useEffect(() => {
    if (!hasAccess) return;
    dispatch((_dispatch, getState) => {
      if (areMissing(getState(), appType)) dispatch(load(appType));
    });
  }, [appType, dispatch, hasAccess]);
  return useAppSelector(reactionsSelector(appType));
}
