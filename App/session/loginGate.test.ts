/*
 * Plays the login screen's part: a fake navigate catches the callbacks that the gate passes as
 * route params, and the tests call them in the order of a login or of a cancelled one.
 */
import { navigateToLoginWithPromise } from './loginGate';

function openGate(onLoggedIn?: () => void) {
  const navigate = jest.fn();
  const result = navigateToLoginWithPromise({ navigate }, onLoggedIn);
  // A promise's executor runs at once, so navigate has been called by now.
  const [route, { screen, params }] = navigate.mock.calls[0];
  expect([route, screen]).toEqual(['Auth', 'Login']);
  return { result, ...params };
}

it('goes on after a login, whatever the login screen does later', async () => {
  const onLoggedIn = jest.fn();
  const { result, successAction, unmountCallback } = openGate(onLoggedIn);
  successAction();
  unmountCallback();
  await expect(result).resolves.toBeUndefined();
  expect(onLoggedIn).toHaveBeenCalledTimes(1);
});

it('fails when the login stack closes without a login', async () => {
  const onLoggedIn = jest.fn();
  const { result, unmountCallback } = openGate(onLoggedIn);
  unmountCallback();
  await expect(result).rejects.toThrow('Cancelled');
  expect(onLoggedIn).not.toHaveBeenCalled();
});
