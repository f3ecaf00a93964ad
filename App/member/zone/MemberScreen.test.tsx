/*
 * Runs the member zone inside the real navigator and deep link handler, with faked services, and
 * counts the requests sent. One long scenario walks through links, outages, paging and a failing
 * service. Its steps build on each other: every expected count includes the requests of the steps
 * before.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanupAsync, fireEventAsync, screen } from '@testing-library/react-native';
import { networkReturned, updateIsInternetReachable } from '../../network/networkState';
import { fakeServices, flushReplies } from '../../session/sessionTestSupport';
import { DeepLinkHandler } from '../../shell/deepLink/DeepLinkHandler';
import { updateDeepLink } from '../../shell/deepLink/deepLinkState';
import { navigationRef } from '../../shell/navigation/navigation';
import { RootNavigator } from '../../shell/navigators/RootNavigator';
import { type AppTestStore, renderShell } from '../../shell/root/shellTestSupport';

// The home screen renders nothing here.
jest.mock('../../home/homeScreen/HomeScreen', () => ({ HomeScreen: () => null }));

const TASKS = 'GET /memberzone/obtain_points';
const EVENTS = 'GET /newsfeed/feed/category/178';

afterEach(cleanupAsync);

it('loads a tab for each link that names one, and the page in view again after an outage', async () => {
  const { store } = await renderShell(
    <>
      <NavigationContainer ref={navigationRef}>
        <RootNavigator />
      </NavigationContainer>
      <DeepLinkHandler />
    </>,
  );
  // Ids run from 0 to 19, so the number of tasks, 20, differs from the last id.
  const tasks = Array.from({ length: 20 }, (_, id) => ({ id, title: `任務${id}` }));
  // Reassigned further down; the service calls it through an arrow function, so that the new
  // answer takes effect.
  let answer = async () => ({ body: { data: tasks } });
  const { count, sent } = fakeServices({ [TASKS]: () => answer(), [EVENTS]: { status: 503 } });
  // Lets the replies arrive inside act, so that the counts are read after the screen has settled.
  const change = (action: Parameters<AppTestStore['dispatch']>[0]) =>
    act(async () => {
      store.dispatch(action);
      await flushReplies();
    });
  const open = (link: string) => change(updateDeepLink({ link, source: 'linking' }));

  await open('https://member.zelo.example/earn-point');
  expect(count(TASKS)).toBe(1);
  // A link that names no tab sends nothing for the tasks.
  await open('https://member.zelo.example/');
  expect(count(TASKS)).toBe(1);
  // The same link once more loads the tab again, although it was opened before.
  await open('https://member.zelo.example/earn-point');
  expect(count(TASKS)).toBe(2);

  await change(updateIsInternetReachable(false));
  await change(updateIsInternetReachable(true));
  // The outage adds exactly one request, from 2 to 3, for the tab in view.
  expect(count(TASKS)).toBe(3);

  // The reader reaches the end of the page while it is on its way again.
  answer = () => new Promise(() => undefined);
  await change(updateIsInternetReachable(false));
  await change(updateIsInternetReachable(true));
  await fireEventAsync(screen.getByText('任務0'), 'endReached');
  await act(flushReplies);
  // The next page is asked for by the 20 tasks already shown, even while the reload has no answer.
  expect(sent.at(-1)?.query.last_record).toBe('20');

  await open('https://member.zelo.example/activity');
  await change(networkReturned());
  // One request for opening the tab, answered with 503, and one more when the network returns.
  expect(count(EVENTS)).toBe(2);
});
