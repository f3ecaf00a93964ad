/*
 * Checks what `InitScreen` shows first and how it moves on to the main UI. The possible screens
 * are mocked to render plain texts, so that a test can tell them apart by comparing one string.
 * `start` prepares the store and the splash picture, renders the screen, and returns the store
 * with a function that brings in a later link.
 */
import { act, cleanupAsync, screen } from '@testing-library/react-native';
import { hideBootSplash } from '../../../platform/bootSplash';
import { lastOnboardingVersionSelector } from '../../Config/appSelectors';
import { AppActions } from '../../Config/appState';
import { Onboarding } from '../../engagement/onboarding/Onboarding';
import { SplashScreen } from '../../engagement/splashScreen/SplashScreen';
import { splashScreenImagePathSelector } from '../../engagement/splashScreen/splashScreenState';
import { deeplinkSelector, type PendingDeepLink } from '../deepLink/deepLinkState';
import { renderShell } from '../root/shellTestSupport';
import { InitScreen } from './InitScreen';

jest.mock('../root/RootContainer', () => ({ RootContainer: () => 'main UI' }));
jest.mock('../../../platform/bootSplash', () => ({ hideBootSplash: jest.fn() }));
jest.mock('../../engagement/splashScreen/splashScreenState', () => ({
  ...jest.requireActual('../../engagement/splashScreen/splashScreenState'),
  splashScreenImagePathSelector: jest.fn(),
}));
// The two sets are mere texts here; the mocked `Onboarding` renders the set it is given, which
// shows whether the first pages or the news were chosen.
jest.mock('../../Config/Onboarding/onboardingConfig', () => ({
  onboardingConfig: { version: 'new', freshInstall: 'first pages', upgrade: 'news pages' },
}));
jest.mock('../../engagement/onboarding/Onboarding', () => ({ Onboarding: jest.fn() }));
jest.mock('../../engagement/splashScreen/SplashScreen', () => ({ SplashScreen: jest.fn() }));

const LINK: PendingDeepLink = { link: 'zelo://tab', source: 'linking' };
const shown = () => screen.toJSON();

async function start({ link = null as PendingDeepLink | null, lastSeen = '', hasSplash = false }) {
  // Must come before rendering, as `InitScreen` reads the picture once, on its first render.
  jest
    .mocked(splashScreenImagePathSelector)
    .mockReturnValue(hasSplash ? { imagePath: 'a.png', size: { width: 1, height: 1 } } : null);
  const { store, redraw } = await renderShell(<InitScreen deeplink={link} />, (before) => {
    // An empty `lastSeen` leaves the store as it is after a fresh installation.
    if (lastSeen) before.dispatch(AppActions.setLastSeenOnboardingVersion(lastSeen));
  });
  return { store, receive: (later: PendingDeepLink) => redraw(<InitScreen deeplink={later} />) };
}

beforeEach(() => {
  // The mocks from the factories above are bare and render nothing until they are given an
  // implementation here.
  jest.mocked(Onboarding).mockImplementation((({ config }: { config: unknown }) => config) as never);
  jest.mocked(SplashScreen).mockImplementation((() => 'splash') as never);
});
afterEach(cleanupAsync);

// The rows show the precedence: an unseen onboarding beats the splash (row two), and a link beats
// both (row five, where no version has been seen either).
it.each([
  [{}, 'first pages'],
  [{ lastSeen: 'old', hasSplash: true }, 'news pages'],
  [{ lastSeen: 'new', hasSplash: true }, 'splash'],
  [{ lastSeen: 'new' }, 'main UI'],
  [{ link: LINK, hasSplash: true }, 'main UI'],
])('a start with %j begins with the %s', async (situation, screenName) => {
  await start(situation);
  expect(shown()).toBe(screenName);
  // One call, even in the row with a link, where two effects choose a screen in the same pass.
  expect(hideBootSplash).toHaveBeenCalledTimes(1);
});

it('goes from the onboarding to the main UI for good, with its link', async () => {
  const { store } = await start({ lastSeen: 'old', hasSplash: true });
  // The props of the latest render; the button is tapped by calling its handler directly.
  const { onCtaButtonTap } = jest.mocked(Onboarding).mock.lastCall![0];
  await act(async () => onCtaButtonTap('zelo://membership'));
  // A splash picture was available too, but it doesn't follow the onboarding.
  expect(shown()).toBe('main UI');
  expect(lastOnboardingVersionSelector(store.getState())).toBe('new');
  expect(deeplinkSelector(store.getState())).toEqual({ link: 'zelo://membership', source: 'onboarding' });
});

it('lets a link that arrives during the splash go first, and leaves the onboarding for another start', async () => {
  const { store, receive } = await start({ lastSeen: 'new', hasSplash: true });
  // Renders the same screen again with the link as its prop, as happens when one arrives late.
  await receive(LINK);
  expect(shown()).toBe('main UI');
  expect(deeplinkSelector(store.getState())).toEqual(LINK);
  // Moving from the splash to the main UI must not hide the boot splash a second time.
  expect(hideBootSplash).toHaveBeenCalledTimes(1);
});
