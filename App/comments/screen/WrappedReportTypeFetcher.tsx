import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { accessTokenSelector, reportTypesSelector } from '../commentsSelectors';
import { commentApi } from '../service/commentApi';

interface ReportTypeFetcherHandle {
  /** `force` asks also for reasons that are there. */
  refresh(force?: boolean): void;
}

interface WrappedReportTypeFetcherProps {
  ref?: Ref<ReportTypeFetcherHandle>;
  appType: string;
  formCategoryId: string;
}

/** Asks for the reasons of a report as soon as the service lets the app in. */
export function WrappedReportTypeFetcher({ appType, formCategoryId, ref }: WrappedReportTypeFetcherProps) {
  const dispatch = useAppDispatch();
  const hasAccess = Boolean(useAppSelector(accessTokenSelector(appType)));
  const isMissing = useAppSelector(reportTypesSelector(appType, formCategoryId)) === null;

  const refresh = (force = false) => {
    if (!appType || !formCategoryId || !hasAccess || !(force || isMissing)) return;
    const { getCommentReportTypes } = commentApi.endpoints;
    dispatch(getCommentReportTypes.initiate({ appType, formCategoryId }, { track: false }));
  };
  useImperativeHandle(ref, () => ({ refresh }));
  const load = useEffectEvent(() => refresh());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may let the request through
  useEffect(() => load(), [appType, formCategoryId, hasAccess, isMissing]);
  return null;
}
