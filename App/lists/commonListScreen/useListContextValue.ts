/*
 * Joins host props, card state, video state, store selections and the ad configuration into the
 * one object that rows read from context. The screen passes in the results of its card and video
 * hooks, and the rest is read here from the app context and the store. Defaults and the ad unit
 * are worked out first, and a memo over the single values then decides whether the previous object
 * can be handed out again.
 */
import { useMemo, useState } from 'react';
import { EVT_CATEGORY } from '../../analytics/events';
import { getAllSegmentsSelector } from '../../Config/appSelectors';
import { DEFAULT_ARTICLE_CATEGORY_ID } from '../../Config/constants';
import { categorySubscriptionsSelector, zoneSubscriptionsSelector } from '../../personal/myContentState';
import { useAppContext } from '../../shell/context/AppContext';
import { useAppSelector } from '../../shell/store/hooks';
import { ListType } from '../listTypes';
import type { CommonListScreenProps } from './commonListScreenProps';
import type { ListContextValue } from './ListContext';
import type { useCardState } from './useCardState';
import type { useVideoAutoplay } from './videoAutoplay';

interface ScreenParts {
  cards: ReturnType<typeof useCardState>;
  video: ReturnType<typeof useVideoAutoplay>;
  onVideoEnd: ListContextValue['onVideoEnd'];
  canPlayVideo: boolean;
}

/** Gathers what the rows read; a new value only when something in it changed. */
export function useListContextValue(props: CommonListScreenProps, parts: ScreenParts): ListContextValue {
  const { listType = ListType.CATEGORY_ARTICLE, categoryId = DEFAULT_ARTICLE_CATEGORY_ID } = props;
  const { categoryName, zoneId, navigation, tabLabel, trackingCategory } = props;
  const { onVideoEnd, canPlayVideo } = parts;
  const { reactingRefId, notInterestedList, cardViewCallBacks } = parts.cards;
  const { autoplay, registerCard } = parts.video;
  const { VIDEO } = useAppContext().adConfig;
  // An OTT_VIDEO list takes its unit from adTag.ott.listing, any other type from
  // adTag.pgc.listing. A level that is absent ends in an empty string, so the field stays a
  // string.
  const videoAdUnit = VIDEO?.adTag?.[listType === ListType.OTT_VIDEO ? 'ott' : 'pgc']?.listing ?? '';
  const adSegments = useAppSelector(getAllSegmentsSelector);
  // The initialiser runs once and the setter is dropped, so the same Map lives as long as the
  // component. Heights written into it neither redraw the screen nor renew the context value.
  const [adHeights] = useState(() => new Map<number, number>());
  const zoneSubscriptions = useAppSelector(zoneSubscriptionsSelector);
  const categorySubscriptions = useAppSelector(categorySubscriptionsSelector);

  // The host literal is built inside the memo, so its fields are listed one by one below. A field
  // added to the value needs its entry there too, or rows keep reading the old one.
  return useMemo(
    () => ({
      host: { listType, categoryId, categoryName, zoneId, navigation, tabLabel },
      eventCategory: trackingCategory ?? EVT_CATEGORY.ARTICLE_LIST,
      videoAdUnit,
      adSegments,
      adHeights,
      canPlayVideo,
      autoplay,
      reactingRefId,
      notInterestedList,
      zoneSubscriptions,
      categorySubscriptions,
      cardViewCallBacks,
      registerCard,
      onVideoEnd,
    }),
    [
      listType,
      categoryId,
      categoryName,
      zoneId,
      navigation,
      tabLabel,
      trackingCategory,
      videoAdUnit,
      adSegments,
      adHeights,
      canPlayVideo,
      autoplay,
      reactingRefId,
      notInterestedList,
      zoneSubscriptions,
      categorySubscriptions,
      cardViewCallBacks,
      registerCard,
      onVideoEnd,
    ],
  );
}
