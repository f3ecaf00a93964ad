/*
 * Draws BannerAd inside the app's shell and plays the native side by firing events at the platform
 * view it rendered. Store actions set the bucket and the label first; the tests then read the
 * view's props, the tree, the tracker or the store to see what an event changed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Tracker } from '../analytics/Tracker';
import { AppActions } from '../Config/appState';
import { defaultAppConfig } from '../Config/defaultAppConfig';
import { deeplinkSelector } from '../shell/deepLink/deepLinkState';
import { renderShell } from '../shell/root/shellTestSupport';
import { BannerAd, type BannerAdProps } from './BannerAd';

const PLATFORM_VIEWS = /^(AndroidBannerAdView|AndroidPOBBannerAdView|TPAndroidBannerAdView)$/;
/**
 * Searches the tree afresh at each call, since a redraw or an event can replace the view. A string
 * type marks a host view; the result is undefined when the banner draws nothing.
 */
const findView = () =>
  screen.UNSAFE_root.findAll(
    ({ type }: { type: unknown }) => typeof type === 'string' && PLATFORM_VIEWS.test(type),
  )[0];
/**
 * The async act lets the state updates that an event causes settle before the next expectation.
 */
const report = (event: string, nativeEvent: object) =>
  act(async () => void fireEvent(findView(), event, { nativeEvent }));
const loaded = { adSizeWidth: 300, adSizeHeight: 250, adUnitId: '/1/_A' };

const draw = (props: Partial<BannerAdProps> = {}, bucketId = '00002') =>
  renderShell(<BannerAd adTag="_A" sizes={[[300, 250]]} isAdjustable {...props} />, ({ dispatch }) => {
    // The bucket steers the choice of platform when no platform prop is given: here 00002 leads to
    // GAM and 00003 to Pubmatic.
    dispatch(AppActions.setBucketId(bucketId));
    dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, advertisementText: '廣告' }));
  });

// The last two rows stay in bucket 00003 to prove that an explicit platform wins over the bucket.
it.each([
  [{}, '00002', 'AndroidBannerAdView'],
  [{}, '00003', 'AndroidPOBBannerAdView'],
  [{ platform: 'gam' as const }, '00003', 'AndroidBannerAdView'],
  [{ platform: 'tradplus' as const, tradPlusAdUnitId: 'T' }, '00003', 'TPAndroidBannerAdView'],
])('the settings %j in the bucket %s draw %s', async (props, bucketId, view) => {
  await draw(props, bucketId);
  expect(findView().type).toBe(view);
  if ('tradPlusAdUnitId' in props) expect(findView().props.adParams.adUnitId).toBe('T');
});

it('takes room once an ad has come, and none ever after a failure', async () => {
  const onAdLoaded = jest.fn();
  await draw({ onAdLoaded });
  expect(findView().props.style).toMatchObject({ height: 0 });
  expect(screen.queryByText('廣告')).toBeNull();
  await report('onAdLoaded', loaded);
  // The ad's 250 plus 8 for the label, which is spacing.xs and spacing.l together, makes 258.
  expect(findView().props.style).toMatchObject({ width: 300, height: 258 });
  expect(screen.getByText('廣告')).toBeTruthy();
  expect(onAdLoaded).toHaveBeenCalledWith(300, 250, '/1/_A');
  await report('onAdFailedToLoad', {});
  expect(screen.toJSON()).toBeNull();
});

// Numbers reach the ad as text, several segments are joined by commas, and a channel of '0' or a
// null zone leaves its key out.
it('is chosen by what the place knows', async () => {
  const { store } = await draw({ articleId: 7, channelId: '0', tags: [], zoneId: null, tpChannel: 9 });
  const aspSegment = { segmentIds: ['s1', 's2'], syncedSegmentIds: [], syncedSegmentWhitelist: [] };
  await act(async () => store.dispatch(AppActions.getAspSegmentIdsSuccess(aspSegment as never)));
  const { customParams } = findView().props;
  expect(customParams).toMatchObject({
    Segment_Id: 's1,s2',
    Tag_ID: '',
    article_id: '7',
    is_video_content: 'false',
    tp_channel: '9',
  });
  // Each key has its own expectation: one negated list of both would already pass if just one of
  // them were absent.
  expect(Object.keys(customParams)).not.toEqual(expect.arrayContaining(['channel_id']));
  expect(Object.keys(customParams)).not.toEqual(expect.arrayContaining(['zone_id']));
});

it('reports a paid click and follows its link', async () => {
  const track = jest.spyOn(Tracker, 'trackEvent');
  const { store } = await draw();
  // The link has spaces around it to show that it is trimmed, and sid is left out to show that it
  // is tracked as an empty text.
  const info = JSON.stringify({ cid: 'c', tracking: 'CPC', url: 'https://a.test/', link: ' zelo://point ' });
  await report('onAppEvent', { name: 'action', info });
  expect(track).toHaveBeenCalledWith('ad_tag', 'click', {
    cid: 'c',
    sid: '',
    url: 'https%3A%2F%2Fa.test%2F',
  });
  expect(deeplinkSelector(store.getState())).toMatchObject({ link: 'zelo://point' });

  track.mockClear();
  // Half of an emoji survives JSON but cannot be encoded for a URL, so parseAdAction drops the
  // whole action and no click is counted.
  const halfEmoji = JSON.stringify({ tracking: 'CPC', url: 'https://a.test/\ud83d' });
  await report('onAppEvent', { name: 'action', info: halfEmoji });
  expect(track).not.toHaveBeenCalled();
});

it('a video in it plays from its next coming to the middle of the screen', async () => {
  const { redraw } = await draw({ isOnScreenCenter: true });
  const isPlayingAt = async (isOnScreenCenter: boolean) => {
    await redraw(<BannerAd adTag="_A" isOnScreenCenter={isOnScreenCenter} />);
    return findView().props.playVideo;
  };
  // It starts in the middle, so the first true still gives no playing; going away arms it, and the
  // return plays.
  expect([await isPlayingAt(true), await isPlayingAt(false), await isPlayingAt(true)]).toEqual([
    false,
    false,
    true,
  ]);
});
