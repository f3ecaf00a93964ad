import { NavigationContainer } from '@react-navigation/native';
import { act, cleanupAsync } from '@testing-library/react-native';
import { updateIsInternetReachable } from '../../network/networkState';
import { fakeServices, flushReplies } from '../../session/sessionTestSupport';
import { DeepLinkHandler } from '../../shell/deepLink/DeepLinkHandler';
import { updateDeepLink } from '../../shell/deepLink/deepLinkState';
import { navigationRef } from '../../shell/navigation/navigation';
import { RootNavigator } from '../../shell/navigators/RootNavigator';
import { type AppTestStore, renderShell } from '../../shell/root/shellTestSupport';

jest.mock('../../home/homeScreen/HomeScreen', () => ({ HomeScreen: () => null }));

const TASKS = 'GET /memberzone/obtain_points';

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
  const { count } = fakeServices({ [TASKS]: { body: { data: [{ id: 1, title: '任務' }] } } });
  const change = (action: Parameters<AppTestStore['dispatch']>[0]) =>
    act(async () => {
      store.dispatch(action);
      await flushReplies();
    });
  const open = (link: string) => change(updateDeepLink({ link, source: 'linking' }));

  await open('https://member.zelo.example/earn-point');
  expect(count(TASKS)).toBe(1);
  await open('https://member.zelo.example/');
  expect(count(TASKS)).toBe(1);
  await open('https://member.zelo.example/earn-point');
  expect(count(TASKS)).toBe(2);

  await change(updateIsInternetReachable(false));
  await change(updateIsInternetReachable(true));
  expect(count(TASKS)).toBe(3);
});
