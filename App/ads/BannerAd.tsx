/*
 * Chooses an ad platform, draws its native banner and fits the slot to the events that come back.
 * Props, reader segments and the advertising id are turned into targeting, which goes down to the
 * platform view along with the event handlers. Those handlers move the phase between loading,
 * loaded and failed and store the reported size, and the next render derives height, opacity and
 * label from them. Requests that the ad itself makes pass through parseAdAction and end in the
 * tracker or as an internal deep link.
 */
import { useMemo, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import type { BannerAdEvents } from '../../platform/bannerAdViews';
import { EVT_ACTION, EVT_CATEGORY } from '../analytics/events';
import { Tracker } from '../analytics/Tracker';
import {
  type AllSegments,
  advertisingIdSelector,
  getAllSegmentsSelector,
  isPubmaticAdEnableSelector,
} from '../Config/appSelectors';
import { advertisementTextSelector } from '../Config/configSelectors';
import { type AppDesign, spacing, useAppDesign } from '../design/kit';
import { Colors } from '../design/styles/Colors';
import { updateInternalDeepLink } from '../shell/deepLink/deepLinkState';
import { useAppDispatch, useAppSelector } from '../shell/store/hooks';
import { parseAdAction } from './adAction';
import { AdPlatform, type AdSize } from './adConfigTypes';
import { getAdTag } from './adUnits';
import { GAMBannerAd, PubmaticBannerAd, TradPlusBannerAd } from './bannerPlatforms';
import { type BannerTargetingInput, getBannerTargeting } from './bannerTargeting';

/**
 * Includes the targeting fields because the whole props object is handed to getBannerTargeting.
 */
export interface BannerAdProps extends BannerTargetingInput {
  adTag?: string;
  parentAdUnits?: string[];
  platform?: AdPlatform;
  tradPlusAdUnitId?: string;
  sizes?: AdSize[];
  /** The reader's own, unless given. */
  adSegments?: AllSegments;
  /** The slot takes the size of the ad that comes. */
  isAdjustable?: boolean;
  /**
   * This and customizeAdWidth reach the GAM view only; the other platforms ignore them.
   */
  isAnchoredAdaptive?: boolean;
  customizeAdWidth?: number;
  /** A video in the ad may play. */
  isOnScreenCenter?: boolean;
  /** Allows the label under the ad. */
  withAdFrame?: boolean;
  isPhotoStory?: boolean;
  /**
   * Gets the size the ad reported, even where the slot does not adjust to it.
   */
  onAdLoaded?: (width: number, height: number, adUnitId: string) => void;
  onAdFailed?: () => void;
}

/**
 * Used when sizes is missing or empty. It lives outside the component so that each render passes
 * the same array.
 */
const ANY_SIZE: AdSize[] = [
  [0, 0],
  [0, 0],
];

/** One ad of any of the ad platforms. It takes no room before it has loaded, and none after a failure. */
export function BannerAd(props: BannerAdProps) {
  const { adTag, parentAdUnits, platform, tradPlusAdUnitId, sizes, onAdLoaded, onAdFailed } = props;
  const { isAdjustable = false, isOnScreenCenter = false, withAdFrame = true } = props;
  const dispatch = useAppDispatch();
  const window = useWindowDimensions();
  const { style, theme } = useAppDesign(createStyle);
  const advertisingId = useAppSelector(advertisingIdSelector);
  const readerSegments = useAppSelector(getAllSegmentsSelector);
  const isPubmaticOn = useAppSelector(isPubmaticAdEnableSelector);
  const label = useAppSelector(advertisementTextSelector);
  const [phase, setPhase] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [size, setSize] = useState({ width: 0, height: 0 });
  const playVideo = usePlayFlag(isOnScreenCenter);
  const targeting = getBannerTargeting(
    { ...props, adSegments: props.adSegments ?? readerSegments },
    advertisingId,
  );
  // A new map would make the ad view ask again.
  const targetingKey = JSON.stringify(targeting);
  // Strings compare by value, so equal targeting built anew in a later render still yields the
  // same object.
  const customParams = useMemo(() => JSON.parse(targetingKey), [targetingKey]);

  // An explicit platform wins; the reader's Pubmatic setting counts only without one.
  const adPlatform = platform ?? (isPubmaticOn ? AdPlatform.Pubmatic : AdPlatform.GAM);
  const isTradPlus = adPlatform === AdPlatform.TradPlus;
  // A TradPlus banner without its own id falls back to the ordinary ad tag.
  const adUnitId = (isTradPlus && tradPlusAdUnitId) || getAdTag({ adTag, parentAdUnits });
  // Has to stay below the hooks, which must run in the same order at every render. A failure
  // removes the native view and with it the events that could change the phase, so the slot stays
  // empty until it is mounted anew.
  if (phase === 'failed' || !adUnitId) return null;

  const isLoaded = phase === 'loaded';
  const hasLabel = withAdFrame && Boolean(label);
  const adHeight = isLoaded ? size.height + (hasLabel ? spacing.xs : 0) : 0;

  const takeSize = ({ adSizeWidth, adSizeHeight }: { adSizeWidth: number; adSizeHeight: number }) =>
    setSize({ width: adSizeWidth, height: adSizeHeight });

  const events: BannerAdEvents = {
    // A further request from the same view folds the slot to no height and no opacity, but keeps
    // the view mounted so that it can receive the answer.
    onAdRequest: () => setPhase('loading'),
    onAdLoaded({ nativeEvent }) {
      if (isAdjustable) takeSize(nativeEvent);
      setPhase('loaded');
      onAdLoaded?.(nativeEvent.adSizeWidth, nativeEvent.adSizeHeight, nativeEvent.adUnitId);
    },
    onAdFailedToLoad() {
      setPhase('failed');
      onAdFailed?.();
    },
    onAdImpression({ nativeEvent }) {
      // These names hide the outer ones on purpose of tracking: the event carries what the native
      // side reports, not what the props asked for.
      const { adPlatform, adSizeWidth, adSizeHeight, adUnitId } = nativeEvent;
      // TradPlus gives its size here too, whether or not the slot is adjustable.
      if (isTradPlus) takeSize(nativeEvent);
      Tracker.trackEvent(EVT_CATEGORY.ADVERTISEMENT, EVT_ACTION.BANNER_AD_IMPRESSION, {
        adPlatform,
        ad_size: `${adSizeWidth}x${adSizeHeight}`,
        ad_unit: adUnitId,
      });
    },
    onAdSizeChanged({ nativeEvent }) {
      if (isAdjustable) takeSize(nativeEvent);
    },
    onAppEvent({ nativeEvent }) {
      const { cid = '', sid = '', tracking, url = '', link } = parseAdAction(nativeEvent);
      if (tracking === 'CPC' || tracking === 'CPA') {
        // The encoding cannot fail on half an emoji, because parseAdAction has already tried it
        // and returned an empty action in that case.
        Tracker.trackEvent(EVT_CATEGORY.AD_TAG, EVT_ACTION.CLICK, { cid, sid, url: encodeURIComponent(url) });
      }
      // A link is followed whatever the tracking value is, so an ad can open a page without
      // counting a click.
      if (link) dispatch(updateInternalDeepLink(link));
    },
  };

  // adWidth is the window's width until a size has been reported, since a width of 0 counts as
  // missing.
  const banner = {
    ...events,
    adHeight,
    adWidth: size.width || window.width,
    adSizes: sizes?.length ? sizes : ANY_SIZE,
    adUnitId,
    bgColor: props.isPhotoStory ? Colors.photoStory.backgroundColor : theme.colors.background.L0,
    customParams,
    playVideo,
  };
  // For a labelled ad 250 high, adHeight is 250 plus spacing.xs and the container adds spacing.l
  // for the text, 258 in all. Without a label both additions fall away.
  const height = adHeight + (isLoaded && hasLabel ? spacing.l : 0);
  return (
    <View style={[style.container, { height, opacity: isLoaded ? 1 : 0 }]}>
      {adPlatform === AdPlatform.GAM && (
        <GAMBannerAd
          {...banner}
          isAnchoredAdaptive={props.isAnchoredAdaptive ?? false}
          viewSizeWidth={props.customizeAdWidth ?? window.width}
        />
      )}
      {adPlatform === AdPlatform.Pubmatic && <PubmaticBannerAd {...banner} />}
      {isTradPlus && <TradPlusBannerAd {...banner} isAdjustable={isAdjustable} />}
      {isLoaded && hasLabel && <Text style={style.label}>{label}</Text>}
    </View>
  );
}

/** A banner that starts in the middle of the screen plays from its next coming there. */
function usePlayFlag(isOnScreenCenter: boolean): boolean {
  const [hasBeenAway, setHasBeenAway] = useState(!isOnScreenCenter);
  // Setting state while rendering makes React render again at once, before the children; the check
  // of hasBeenAway keeps this from looping. Starting in the middle, the results for middle, away,
  // middle are false, false, true.
  if (!isOnScreenCenter && !hasBeenAway) setHasBeenAway(true);
  return isOnScreenCenter && hasBeenAway;
}

const createStyle = ({ theme, typography }: AppDesign) => ({
  container: { alignItems: 'center' } as const,
  label: {
    ...typography.font.regular,
    ...typography.sizeAndSpacing.body.B2,
    color: theme.colors.typographyAndIcon.S1,
  },
});
