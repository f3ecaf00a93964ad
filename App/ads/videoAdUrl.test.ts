/*
 * Checks the address built for video ads: the unit, the order and encoding of the targeting, and
 * the place of the page address. Values with "$&" show that replacement patterns are taken
 * literally.
 */
import { defaultAdConfig } from './adConfig';
import { configureAdVastUrl, getAdVastUrlCustomParams } from './videoAdUrl';

const customParams = (url: string) => new URL(url).searchParams.get('cust_params');
/**
 * This template has no query and no markers, so the parameters must start with "?" and the page
 * address goes to the end.
 */
const host = { ...defaultAdConfig, VIDEO: { ...defaultAdConfig.VIDEO, adVastUrl: 'https://ads.test/v' } };

it('names the unit and the video; what is missing is left out, what the app knows comes last', () => {
  const url = configureAdVastUrl(defaultAdConfig, {
    is_live: true,
    app_version_code: 'old',
    article_id: 7,
    zone_id: null,
    adUnit: '_A$&',
    ...getAdVastUrlCustomParams([{ tagId: 1, tagName: '港鐵' }, { tagId: 2 }], { segmentIds: [] }),
  });
  // The "&" of the unit ends the parameter when the address is parsed, so only "_A$" is left of it
  // here.
  expect(new URL(url).searchParams.get('iu')).toMatch(/_A\$$/);
  // The null zone falls back to an empty value, and the old version code gives way to the app's
  // own.
  expect(customParams(url)).toBe(
    'article_id=7&channel_id=&video_channel_id=&video_id=&zone_id=&adUnit=_A$&&tag_id=1,2&tag_name=港鐵' +
      '&app_version_code=40203&app_version_name=4.2.3&is_live=1',
  );
  expect(url).toMatch(/&plcmt=1&vpa=click$/);
});

it('puts the page of the video where the template asks for it, else at the end', () => {
  const params = { description_url: 'https://zelo.example/$&', enableDeviceAutoPlay: true };
  expect(configureAdVastUrl(defaultAdConfig, params)).toContain('&description_url=https://zelo.example/$&&');
  expect(configureAdVastUrl(host, params)).toMatch(
    /^https:\/\/ads\.test\/v\?cust_params=.*&vpa=auto&description_url=https:\/\/zelo\.example\/\$&$/,
  );
});
