/*
 * Checks on which site the page of the web player stands, for a default, an empty, a YouTube and a
 * foreign origin in the configuration.
 */
import { screen } from '@testing-library/react-native';
import { AppActions } from '../../Config/appState';
import { defaultAppConfig } from '../../Config/defaultAppConfig';
import { renderShell } from '../../shell/root/shellTestSupport';
import { Youtube } from './Youtube';

// The third row shows that a subdomain of YouTube is turned down as well.
it.each([
  [defaultAppConfig.youtubeOrigin, 'https://www.zelo.example'],
  ['', 'https://www.zelo.example'],
  ['https://m.youtube.com', 'https://www.zelo.example'],
  ['https://player.example', 'https://player.example'],
])('with %j configured the player stands on a page of %s', async (youtubeOrigin, site) => {
  await renderShell(<Youtube videoId="a" width={320} height={180} />, ({ dispatch }) =>
    dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, youtubeOrigin })),
  );
  // The site has to appear twice: as the base of the page, and encoded in its HTML, where a colon
  // reads %3A.
  const { baseUrl, html } = screen.getByTestId('web-view').props.source;
  expect(baseUrl).toBe(site);
  expect(html).toContain(`origin=${encodeURIComponent(site)}`);
});
