/*
 * Requests the report reasons of a form category from an effect and leaves them in the store,
 * where `reportComment` finds them.
 */
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { accessTokenSelector, reportTypesSelector } from '../commentsSelectors';
import { commentApi } from '../service/commentApi';

/** Asks for the reasons of a report as soon as the service lets the app in. */
export function useReportTypes(appType: string, formCategoryId: string): void {
  const dispatch = useAppDispatch();
  const accessToken = useAppSelector(accessTokenSelector(appType));
  const isMissing = useAppSelector(reportTypesSelector(appType, formCategoryId)) === null;
  useEffect(() => {
    // Arriving reasons turn `isMissing` false, which ends the asking. A failed request changes
    // none of the dependencies, so it is not repeated from here.
    if (!appType || !formCategoryId || !accessToken || !isMissing) return;
    const { getCommentReportTypes } = commentApi.endpoints;
    dispatch(getCommentReportTypes.initiate({ appType, formCategoryId }, { track: false }));
  }, [accessToken, appType, dispatch, formCategoryId, isMissing]);
}
