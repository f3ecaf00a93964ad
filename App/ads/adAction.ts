interface AdAction {
  cid?: string;
  sid?: string;
  tracking?: string;
  url?: string;
  /** A page of the app to open. */
  link?: string;
}

/** What an ad asks of the app; nothing from an ad that says it in no way the app can read. */
export function parseAdAction({ name, info }: { name?: string; info?: string }): AdAction {
  if (!name || !info) return {};
  try {
    const { link, ...action } = (JSON.parse(info) ?? {}) as AdAction;
    // Throws at an emoji that was cut in half.
    encodeURIComponent(`${action.url} ${link}`);
    const target = name === 'action' && typeof link === 'string' ? link.trim() : '';
    return target ? { ...action, link: target } : action;
  } catch {
    return {};
  }
}
