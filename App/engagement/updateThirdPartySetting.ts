import { crashReporter } from '../../platform/crashReporter';
import { pushService } from '../../platform/pushService';

const ACCOUNT_TAG = 'accountId';

/** A logout right after a login must find the login's tag. */
let lastUpdate = Promise.resolve();

async function updateAccountTag(accountId: string | undefined): Promise<void> {
  const current = (await pushService.getTags())[ACCOUNT_TAG];
  if (accountId && current !== accountId) {
    pushService.addTag(ACCOUNT_TAG, accountId);
  } else if (!accountId && current) {
    pushService.removeTag(ACCOUNT_TAG);
  }
}

/** Tells the crash reporter and the push service whose device this is; returns without waiting. */
export function updateThirdPartySetting(accountId?: string): void {
  crashReporter.setUserId(accountId ?? '');
  lastUpdate = lastUpdate.then(() => updateAccountTag(accountId)).catch(() => undefined);
}
