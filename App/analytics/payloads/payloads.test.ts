/*
 * Pins what the payload builders return for logins, links and list items. The inputs are literal
 * objects and nothing is mocked, so the platform text in the first test has to match the device
 * identity of the test environment. Exact order and key counts are checked separately where the
 * looser matchers would let a difference pass.
 */
import {
  getItemId,
  getLoginSuccessPayload,
  getLoginViewPayload,
  getTrackingItemLabels,
  getTrackingItemSource,
  getTrackingItemType,
  getTrackingUiLabel,
  trackBranchLinkData,
  trackDeepLinkData,
} from '.';

test('login payloads keep their fields in order and drop the empty ones', () => {
  const platform = 'android/test-device/40203';
  expect(getLoginViewPayload()).toEqual({ platform });
  const success = getLoginSuccessPayload({
    source: 'SMS',
    service: 'Comment',
    type: 'old_member',
    accountId: 3,
  });
  // toEqual ignores key order, so the JSON texts are compared instead; they also show that source
  // comes out as funnel.
  expect(JSON.stringify(success)).toBe(
    JSON.stringify({ accountId: 3, type: 'old_member', funnel: 'SMS', platform, service: 'Comment' }),
  );
});

test('links are tracked up to their first parameter, with the campaign decoded', () => {
  // The value a%3Db has to be split off before decoding, or its own equals sign would count as a
  // separator.
  const tracked = trackDeepLinkData('zelo://article?id=5&utm_source=%E9%9B%BB%E9%83%B5&itm_medium=a%3Db#top');
  expect(tracked).toMatchObject({
    deep_link: 'zelo://article?id=5',
    utm_source: '電郵',
    itm_medium: 'a=b',
    utm_medium: '',
  });
  // toMatchObject lets further keys pass, hence the separate count.
  expect(Object.keys(tracked)).toHaveLength(9);
  expect(trackBranchLinkData()).toMatchObject({ deep_link: 'false', tags: [], url: '' });
});

test('identity of a list item', () => {
  const plain = { type: 'article', data: { articleId: null } };
  expect(getItemId(plain)).toBeNull();
  expect(getItemId({ type: 'buCard', data: {} })).toBe(-1);
  expect(getTrackingItemSource(plain)).toBe('media_cms');
  expect(getTrackingItemType(plain)).toBe('article');
  expect(getTrackingItemType({ type: 'article', data: { contentType: 'photostory' } })).toBe('photostory');
  // Held in a variable to prove below that the item's own list isn't changed.
  const labels = ['hot'];
  expect(getTrackingItemLabels({ type: 'article', labels, data: { isSponsored: true } })).toEqual([
    'hot',
    'is_sponsored',
  ]);
  expect(labels).toEqual(['hot']);
});

// The rows fix which hint wins: an issue stays an issue despite its video, and a photostory isn't
// counted as a video.
test.each([
  ['issue', { video: { type: 'youtube' } }, 'issue_card'],
  ['article', { video: { type: 'youtube' } }, 'video_card'],
  ['article', { video: { type: 'youtube' }, contentType: 'photostory' }, 'article_card'],
  ['article', { gallery: [{}, {}], imageCount: 2 }, 'gallery_card'],
  ['article', { gallery: [{}], imageCount: 1 }, 'article_card'],
  ['promotionItem', {}, 'promotion_card'],
  ['buCard', null, 'bu_card'],
])('a %s with %j is a %s', (type, data, label) => {
  expect(getTrackingUiLabel({ type, data })).toBe(label);
});
