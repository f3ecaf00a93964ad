/**
 * What happens to a phone from outside the app, at hand in the browser's console and for the journeys:
 * `__zelo.openLink('https://zelo.example/sns/article/100')`.
 */
const report = (name: string, detail: unknown) =>
  window.dispatchEvent(new CustomEvent(`zelo:${name}`, { detail }));

function setVisibility(visibilityState: DocumentVisibilityState) {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
  Object.defineProperty(document, 'hidden', { configurable: true, value: visibilityState === 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
}

const phoneControls = {
  openLink: (url: string) => report('url', url),
  clickNotification: (notification: object) => report('push-click', notification),
  openServiceLink: (params: object) => report('link-service', { params }),
  takeScreenshot: (uri: string) => report('screen-capture', { code: '200', uri }),
  leaveApp: () => setVisibility('hidden'),
  returnToApp: () => setVisibility('visible'),
};

Object.assign(globalThis, { __zelo: phoneControls });

/** Links that another tab of the browser was asked to open. */
const links = new BroadcastChannel('zelo-links');
links.onmessage = ({ data }: MessageEvent<{ link?: string }>) => {
  if (!data.link) return;
  phoneControls.openLink(data.link);
  links.postMessage({ isTaken: true });
};
