import { addToast } from '../design/toast/toastrState';
import { t } from '../localisation/i18n';
import { navigateToLoginWithPromise } from '../session/loginGate';
import { isLoggedInSelector } from '../session/sessionSelectors';
import { TokenActions } from '../session/tokens/tokensState';
import type { AppStore } from '../shell/store/hooks';
import { userIdSelector } from './commentsSelectors';

const COMMENTER_WAIT_MS = 10_000;

let isLoginOpen = false;

/** The comment service knows a member a moment after the login. Tells whether it does within the time. */
export function waitForCommenter(store: AppStore, appType: string): Promise<boolean> {
  const isKnown = () => userIdSelector(appType)(store.getState()) !== null;
  if (isKnown()) return Promise.resolve(true);
  return new Promise((resolve) => {
    const finish = () => {
      unsubscribe();
      clearTimeout(timer);
      resolve(isKnown());
    };
    const unsubscribe = store.subscribe(() => {
      if (isKnown()) finish();
    });
    const timer = setTimeout(finish, COMMENTER_WAIT_MS);
  });
}

/** Resolves once the reader may write comments, and fails when that doesn't come about. */
export async function loginForComments(
  navigation: Parameters<typeof navigateToLoginWithPromise>[0],
  store: AppStore,
  appType: string,
): Promise<void> {
  if (isLoggedInSelector(store.getState())) {
    // The login is there already: only what it brings for this service is missing.
    store.dispatch(TokenActions.generateTokensRequest());
  } else {
    // One press can be felt twice when the login opens under the finger.
    if (isLoginOpen) throw new Error('The login is open already');
    isLoginOpen = true;
    try {
      await navigateToLoginWithPromise(navigation);
    } finally {
      isLoginOpen = false;
    }
  }
  if (await waitForCommenter(store, appType)) return;
  store.dispatch(addToast({ title: t('commentKit.errorRetry'), toastrType: 'ERROR' }));
  throw new Error('The comment service does not know the member');
}
