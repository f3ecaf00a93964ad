const KEY_PREFIX = 'secureStore/';

/** A browser has no secure store; the browser host is for trying the app out, so its local storage serves. */
export const secureStore = {
  async get(service: string): Promise<string | null> {
    return localStorage.getItem(KEY_PREFIX + service);
  },

  async set(service: string, _userName: string, password: string): Promise<void> {
    localStorage.setItem(KEY_PREFIX + service, password);
  },

  async remove(service: string): Promise<void> {
    localStorage.removeItem(KEY_PREFIX + service);
  },
};
