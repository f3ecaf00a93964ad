/*
 * Two sagas ask a client for remote content and put the outcome into the store as app actions. The
 * segment saga reports success or failure, while the intro saga speaks up only when there is a
 * banner to show.
 */
import dayjs from 'dayjs';
import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import type { ApiResult } from '../../network/httpClient';
import { AppActions, type SegmentOwner } from '../appState';
import type { AspApi, SegmentReply } from './AspApiClient';
import type { FeatureIntroReply, RemoteConfigApi } from './RemoteConfigApiClient';

function readTime(value: string | number | null | undefined): string | null {
  // dayjs reads undefined as the present moment but null as invalid, so the fallback keeps a
  // missing time from turning into now.
  const time = dayjs(value ?? null);
  return time.isValid() ? time.toISOString() : null;
}

export function* getAspSegmentIds(
  client: AspApi,
  { uniqueId }: { uniqueId: SegmentOwner },
): SagaIterator<void> {
  const result: ApiResult<SegmentReply> = yield call(client.getAspSegmentIds, uniqueId);
  if (!result.ok) {
    yield put(AppActions.getAspSegmentIdsFailure());
    return;
  }
  const { segmentIds, syncedSegmentIds, syncedSegmentWhitelist, refreshTime } = result.data?.data ?? {};
  yield put(
    AppActions.getAspSegmentIdsSuccess({
      segmentIds: segmentIds ?? [],
      syncedSegmentIds: syncedSegmentIds ?? [],
      syncedSegmentWhitelist: syncedSegmentWhitelist ?? [],
      refreshTime: readTime(refreshTime),
      isFetched: true,
    }),
  );
}

export function* getFeatureIntro(client: RemoteConfigApi): SagaIterator<void> {
  const result: ApiResult<FeatureIntroReply> = yield call(client.getFeatureIntro);
  const intro = result.data?.data?.['zelo:intro:banner']?.items?.[0];
  // A failed call or an empty banner list puts no action, so neither can overwrite an intro that
  // is already stored.
  if (result.ok && intro) {
    yield put(
      AppActions.getFeatureIntroSuccess({
        id: intro.id ?? 0,
        description: intro.description ?? null,
        image: intro.image ?? null,
        url: intro.url ?? null,
        cta: intro.cta,
      }),
    );
  }
}
