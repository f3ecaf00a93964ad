import type { BackHandler as AndroidBackHandler } from 'react-native';

type Listener = Parameters<typeof AndroidBackHandler.addEventListener>[1];

const listeners: Listener[] = [];
let isWatching = false;

/** An entry of the app's own in the browser's history: going back leaves this one instead of the page. */
const addHistoryEntry = () => history.pushState({ zelo: 'back key' }, '');

function watchHistory() {
  if (isWatching) return;
  isWatching = true;
  addHistoryEntry();
  window.addEventListener('popstate', ({ timeStamp }) => {
    const event = { type: 'hardwareBackPress', timeStamp };
    const isConsumed = [...listeners].reverse().some((listener) => listener(event));
    if (isConsumed) {
      addHistoryEntry();
    } else {
      history.back();
    }
  });
}

/** The browser's back button, as the phone's back key. */
export const BackHandler: typeof AndroidBackHandler = {
  exitApp: () => history.back(),
  addEventListener(_event, listener) {
    watchHistory();
    listeners.push(listener);
    return {
      remove() {
        const index = listeners.indexOf(listener);
        if (index >= 0) listeners.splice(index, 1);
      },
    };
  },
};
