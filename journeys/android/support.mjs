import { fileURLToPath } from 'node:url';
import { startBackend } from '../../demo/backend/server.mjs';
import { answering } from '../../tools/android/nativeModules.mjs';
import { eachInWindow } from '../../tools/android/nativeViews.mjs';
import { startApp } from '../../tools/android/phone.mjs';
import { control, until } from '../support.mjs';

const BUNDLE = fileURLToPath(new URL('../../build/android/index.android.js', import.meta.url));

/** Longer than the taps of a double one are apart. */
const AIMING_MS = 500;

/** The back end answers within this process, so nothing is on its way for longer. */
const REST_MS = 400;

/** The module that fetches the remote configuration, here from the back end. */
function createRemoteConfig(origin) {
  const fetchAndActivate = async () => {
    const texts = await (await fetch(`${origin}/__remote-config`)).json();
    const entries = Object.entries(texts).map(([key, text]) => [
      key,
      { value: String(text), source: 'remote' },
    ]);
    return { result: true, constants: { values: Object.fromEntries(entries), lastFetchStatus: 'success' } };
  };
  return {
    getConstants: () => ({}),
    setConfigSettings: async () => ({ constants: {} }),
    fetchAndActivate,
  };
}

export const textOf = ({ name, props, children }) =>
  name === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

const takesTaps = (view) => view.props?.pointerEvents !== 'none' && (!view.parent || takesTaps(view.parent));

/** What is new on the screen refuses taps at first, lest it take the second of a double tap. */
const refusesTaps = (view) =>
  view.props?.onClick ? !takesTaps(view) : Boolean(view.parent) && refusesTaps(view.parent);

const isNamed = (view, wanted) =>
  view.props.accessibilityLabel === wanted ||
  view.props.testID === wanted ||
  (view.name === 'RCTText' && textOf(view) === wanted);

/**
 * One phone with the Android bundle on it and a back end of its own. It is used by what stands on the screen, which a
 * name tells: a label or a text.
 */
export async function startPhone(options) {
  const backend = await startBackend({ port: 0, host: '127.0.0.1' });
  try {
    // What introduces new features would lie over everything.
    await control(backend, { path: '/remote-content/pages/label/intro', body: {} });
    return installApp(backend, options);
  } catch (error) {
    await backend.close();
    throw error;
  }
}

function installApp(backend, { connection } = {}) {
  const { origin } = backend;
  const app = startApp({
    bundle: BUNDLE,
    origin,
    ownModules: {
      NativeRNFBTurboConfig: createRemoteConfig(origin),
      ...(connection && { RNCNetInfo: answering(undefined, { getCurrentState: async () => connection }) }),
      RNTts: answering(undefined, { isLanguageSupported: async () => true }),
      RNDeviceInfo: answering(Promise.resolve(null), { brand: 'samsung' }),
    },
  });
  const { finger, keyboard, isSeen, root, seenPlace } = app;

  const find = (name) => [...eachInWindow(root)].findLast((view) => isNamed(view, name) && isSeen(view));
  const see = (name) => until(() => find(name), `"${name}" is not on the screen`);

  /** A reader sees a thing and aims: until then it has stood still, and takes taps. */
  async function placeAtRest(name) {
    let last;
    return until(() => {
      const view = find(name);
      const place = view && !refusesTaps(view) && !app.isMoving() && seenPlace(view);
      const isSame = place && last && place.x === last.x && place.y === last.y;
      last = place && { ...place, since: isSame ? last.since : performance.now() };
      return last && performance.now() - last.since > AIMING_MS && last;
    }, `"${name}" doesn't stand on the screen`);
  }

  let lastLink = 0;
  const phone = {
    app,
    backend,
    errors: app.errors,
    /** Leaves the introduction of a new app for its feed. */
    async open() {
      await phone.tap('onboard-cancel');
      await phone.see('更多選項');
    },
    see,
    gone: (name) => until(() => !find(name), `"${name}" is still on the screen`),
    async tap(name) {
      const { x, y, width, height } = await placeAtRest(name);
      await finger.tap(x + width / 2, y + height / 2);
    },
    /** Pulls the list on the screen up by so many points, or down. */
    scroll: (distance) => finger.scroll(app.window.width / 2, app.window.height / 2, distance),
    async type(text) {
      await until(keyboard.isOpen, 'the keyboard does not come');
      await keyboard.type(text);
    },
    back: () => app.back(),
    openLink(url) {
      lastLink = performance.now();
      app.emit('url', { url });
    },
    /** Waits until the screen has stopped changing, also after a link, and takes taps. */
    rest: () =>
      until(
        () =>
          performance.now() - Math.max(app.lastChange(), lastLink) > REST_MS &&
          ![...eachInWindow(root)].some((view) => refusesTaps(view) && app.isVisible(view)),
        'the screen never rests',
      ),
    /** Asks as the web page on the screen, and gives the app's answer to it. */
    async ask(type, payload = {}) {
      const isPage = ({ name }) => /WebView$/.test(name);
      const page = await until(() => [...eachInWindow(root)].findLast(isPage), 'there is no web page');
      const requestId = `${type} ${performance.now()}`;
      app.sendFromPage(page, JSON.stringify({ __isBridgeEvent__: true, type, payload, requestId }));
      return until(
        () => page.answers?.map((text) => JSON.parse(text)).find((answer) => answer.requestId === requestId),
        `the page got no answer to ${type}`,
      );
    },
    close: () => backend.close(),
  };
  return phone;
}

/** From the login page that a guest is shown. */
export async function logIn(phone) {
  await phone.tap('LoginScreen-emailLogin-touch');
  await phone.type('lokyi@zelo.example');
  await phone.tap('bindEmail-usePasswordLogin-touch');
  await phone.tap('passwordInput-secureTextEntry-textInput');
  await phone.type('reading-2024');
  await phone.tap('emailPassword-login-touch');
}
