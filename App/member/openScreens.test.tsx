/*
 * Renders the points and ticket screens over a whole test store with faked replies, and checks
 * that they show the data of whoever is logged in. openForFirstMember logs in member 7, renders
 * the screen and hands back a function that logs in member 8 while the screen stays mounted. The
 * fakes answer by the token they receive, so data left from the first member would be visible as
 * the wrong text.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { AppActions } from '../Config/appState';
import { defaultAppConfig } from '../Config/defaultAppConfig';
import { authApi } from '../session/authApi';
import { decodeJwt } from '../session/jwt';
import { loginSuccess } from '../session/sessionState';
import { fakeServices, flushReplies, loginReply } from '../session/sessionTestSupport';
import { TokenActions } from '../session/tokens/tokensState';
import { createTestStore } from '../shell/root/shellTestSupport';
import { MyMembershipPointScreen } from './points/MyMembershipPointScreen';
import { MyTicketOrdersScreen } from './tickets/MyTicketOrdersScreen';

// Only two hooks are replaced; NavigationContainer stays real. The screens are rendered without a
// navigator, so the focus effect becomes a plain effect that runs on mount and again when its
// callback changes. useNavigation gives undefined, so these tests cannot press anything that
// navigates. React is required inside because jest lifts this call above the imports.
jest.mock('@react-navigation/native', () => {
  const { useEffect } = jest.requireActual('react');
  const useFocusEffect = (effect: () => void) => useEffect(effect, [effect]);
  return {
    ...jest.requireActual('@react-navigation/native'),
    useFocusEffect,
    useNavigation: jest.fn(),
  };
});

/**
 * Replies are flushed inside act so that the renders they cause are done before the test looks at
 * the screen.
 */
const settle = () => act(flushReplies);

/**
 * The answers of a test are spread last, so they win over the defaults for the same route.
 */
async function openForFirstMember(Screen: ComponentType, answers: Parameters<typeof fakeServices>[0]) {
  fakeServices({
    'POST /auth/v2/authorize': { body: { accessToken: 'handshake' } },
    'POST /auth/v2/authenticate': { body: loginReply(8) },
    'POST /auth/v2/auth/generateTokens': { body: { items: { eventCore: { token: 'second' } } } },
    ...answers,
  });
  const store = await createTestStore();
  // The config and the login must be in the store before the render, because the points screen
  // asks for nothing while the point system is off or the account id is missing.
  store.dispatch(AppActions.loadAppConfigSuccess({ ...defaultAppConfig, isPointSystemEnable: true }));
  store.dispatch(loginSuccess(loginReply(7)));
  store.dispatch(TokenActions.generateTokensSuccess({ eventCore: { token: 'first' } }));
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <Screen />
      </NavigationContainer>
    </Provider>,
  );
  await settle();
  // Handed back rather than run, so that a test can first check what the first member sees.
  return async () => {
    await act(async () => {
      await store.dispatch(authApi.endpoints.login.initiate({ authId: 'x', method: 'google' }));
    });
    await settle();
  };
}

afterEach(cleanup);

test('points left open through another login are those of the new member', async () => {
  const logInAsSecond = await openForFirstMember(MyMembershipPointScreen, {
    'GET /currency/points/balances': ({ headers }) => {
      // The balance depends on whose token was sent: sub 7 gets 1580, shown as 1,580, and any
      // other gets 2080.
      const { sub } = decodeJwt(headers.get('authorization')?.replace('Bearer ', ''));
      return { body: { balance_amount: sub === 7 ? 1580 : 2080, has_binding_phone: true, transactions: [] } };
    },
  });
  expect(screen.getByText(/1,580/)).toBeTruthy();
  await logInAsSecond();
  expect(screen.getByText(/2,080/)).toBeTruthy();
});

test('so are the tickets', async () => {
  const logInAsSecond = await openForFirstMember(MyTicketOrdersScreen, {
    'GET /event-gateway/member/tickets': ({ headers, query }) => {
      const token = headers.get('authorization');
      if (!token) return { status: 401 };
      const eventName = token === 'Bearer first' ? '舊' : '新';
      // Only the query with afterDate gets a ticket, so the name appears once; getByText throws on
      // two matches.
      return { body: { data: query.afterDate ? [{ sessionId: eventName, eventName }] : [] } };
    },
  });
  expect(screen.getByText('舊')).toBeTruthy();
  await logInAsSecond();
  // queryByText gives null for missing text, where getByText would throw.
  expect(screen.queryByText('舊')).toBeNull();
  expect(screen.getByText('新')).toBeTruthy();
});

test('a balance that failed to come is no number', async () => {
  // The token request is refused along with the balance, so a new token cannot rescue the load.
  await openForFirstMember(MyMembershipPointScreen, {
    'GET /currency/points/balances': { status: 401, body: { errors: [2001] } },
    'POST /auth/v2/auth/generateTokens': { status: 401, body: { errors: [20003] } },
  });
  expect(screen.getByText('–')).toBeTruthy();
  // The state could still hold a zero balance, which must not pass for a real one.
  expect(screen.queryByText(/^0/)).toBeNull();
});
