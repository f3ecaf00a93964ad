/*
 * Pins how image addresses get their version and how a media item is named in links.
 */
import {
  CDN_VERSIONS,
  getMediaAttr,
  getMediaHashId,
  getMediaHashName,
  getMediaImageUrl,
} from './mediaImages';

it('asks the image service for a width it serves', () => {
  // Eleven widths and wall make 12 bases, each plain and in three ratios: 12 × 4 = 48.
  expect(CDN_VERSIONS).toHaveLength(48);
  expect(getMediaImageUrl({ cdnUrl: 'a' }, 'w640')).toBe('a?v=w640');
  expect(getMediaImageUrl({ cdnUrl: 'a' })).toBe('a');
  expect(getMediaImageUrl({}, 'w640')).toBeUndefined();
  expect(getMediaAttr('a', 'wallr4_3').src).toBe('a?v=w1920r4_3');
  expect(getMediaAttr('a', 'w100').src).toBe('a?v=w1920');
});

// The third row shows that a mediaVideoId of '0' counts as none, so videoId gives the id.
it.each([
  [{ mediaId: 3, videoId: 5 }, 3, 'media_id'],
  [{ type: 'youtube', videoId: 5, mediaVideoId: 9 }, 5, 'video_id'],
  [{ mediaVideoId: '0', videoId: 5 }, 5, 'media_video_id'],
  [{ mediaVideoId: 9, videoId: 5 }, 9, 'media_video_id'],
])('names the media %j in links', (item, id, name) => {
  expect([getMediaHashId(item), getMediaHashName(item)]).toEqual([id, name]);
});
