/*
 * Drives `followChannel` against a fake web socket, with the test playing the service. Each
 * connection adds a socket to `FakeSocket.opened`, so its length tells how many tries were made
 * and `last()` is the one in use. Fake timers step through the pauses.
 */
import { followChannel } from './followChannel';

class FakeSocket {
  static opened: FakeSocket[] = [];
  sent: Record<string, unknown>[] = [];
  isClosed = false;
  onopen = () => {};
  onclose = () => {};
  onmessage = (_event: { data: string }) => {};
  constructor() {
    FakeSocket.opened.push(this);
  }
  send(text: string) {
    this.sent.push(...JSON.parse(text));
  }
  /**
   * Calls `onclose` at most once per socket, as a second call would plan another reconnection.
   */
  close() {
    if (this.isClosed) return;
    this.isClosed = true;
    this.onclose();
  }
  hear(...messages: object[]) {
    this.onmessage({ data: JSON.stringify(messages) });
  }
  /**
   * Plays the service's side up to the answer to the subscription; `false` there stands for a
   * refusal.
   */
  establish(successful = true) {
    this.onopen();
    this.hear({ channel: '/meta/handshake', clientId: 'me', successful: true });
    this.hear({ channel: '/meta/subscribe', successful });
  }
}

const onData = jest.fn();
const follow = () =>
  followChannel({ url: 'ws://feed', channel: '/news', credentials: { signature: 'token' }, onData });
const last = () => FakeSocket.opened[FakeSocket.opened.length - 1];

beforeEach(() => {
  jest.useFakeTimers();
  FakeSocket.opened = [];
  onData.mockReset();
  Object.assign(globalThis, { WebSocket: FakeSocket });
});
afterEach(() => jest.useRealTimers());

test('listens until it is ended, over a lost and a silent connection', () => {
  const end = follow();
  last().establish();
  expect(last().sent[1]).toMatchObject({
    clientId: 'me',
    subscription: '/news',
    ext: { signature: 'token' },
  });
  last().hear({ channel: '/meta/connect', successful: true }, { channel: '/news', data: 1 });
  // One connect message follows the subscription, the second the answer to the first.
  expect(last().sent.filter(({ channel }) => channel === '/meta/connect')).toHaveLength(2);

  last().close();
  jest.advanceTimersByTime(5000);
  expect(FakeSocket.opened).toHaveLength(2);
  last().establish();
  // 90 seconds of silence close the socket, then the first pause of 5 seconds passes. It is 5
  // again because the subscription reset it.
  jest.advanceTimersByTime(90_000 + 5000);
  expect(FakeSocket.opened).toHaveLength(3);
  last().establish();

  last().hear({ channel: '/news', data: 2 });
  end();
  last().hear({ channel: '/news', data: 3 });
  jest.runAllTimers();
  expect(onData.mock.calls.flat()).toEqual([1, 2]);
  expect(FakeSocket.opened).toHaveLength(3);
});

test('waits longer after each failure, and gives up when it is refused', () => {
  follow();
  // The pause doubles from 5 to 40 seconds; the next would be 80 and is held at 60.
  for (const pauseMs of [5000, 10_000, 20_000, 40_000, 60_000, 60_000]) {
    const tries = FakeSocket.opened.length;
    last().close();
    jest.advanceTimersByTime(pauseMs - 1);
    expect(FakeSocket.opened).toHaveLength(tries);
    jest.advanceTimersByTime(1);
    expect(FakeSocket.opened).toHaveLength(tries + 1);
  }
  last().establish(false);
  jest.runAllTimers();
  // The first socket and six new tries make seven; the refusal adds none.
  expect(FakeSocket.opened).toHaveLength(7);
});
