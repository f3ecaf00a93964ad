import { showAlert } from './alert';
import type { HostAppState } from './hostApp';

export type { HostAppState };

export const exitApp = (): void => location.replace('about:blank');

/** Asked in the way that doesn't hold up the page. */
export function getNotificationsEnabled(callback: (isEnabled?: boolean) => void): void {
  navigator.permissions.query({ name: 'notifications' }).then(
    ({ state }) => callback(state === 'granted'),
    () => callback(false),
  );
}

/** A page can't read it. */
export const getSystemVolume = (callback: (volume: number) => void): void => callback(1);

/** The browser keeps this setting in its own menu, or still asks. */
export function openNotificationSetting(): void {
  if ('Notification' in window && Notification.permission === 'default') {
    Notification.requestPermission();
  } else {
    showAlert('通知設定', '請在瀏覽器的網站設定中更改通知權限。', [{ text: '知道了' }]);
  }
}

export function addHostAppStateListener(listener: (state: HostAppState) => void): () => void {
  const report = () => listener(document.visibilityState === 'visible' ? 'active' : 'background');
  document.addEventListener('visibilitychange', report);
  return () => document.removeEventListener('visibilitychange', report);
}
