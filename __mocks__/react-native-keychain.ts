/**
 * Keeps credentials in memory by service name, so what is written can be read back.
 */
interface Credentials {
  username: string;
  password: string;
  service: string;
}

/**
 * Belongs to the module, so entries outlive a single test unless they are reset or the module is
 * loaded afresh.
 */
const entries = new Map<string, Credentials>();

export const setGenericPassword = jest.fn(
  async (username: string, password: string, { service }: { service: string }) => {
    entries.set(service, { username, password, service });
    return { service, storage: 'KeystoreAESGCM_NoAuth' };
  },
);

/**
 * A service without an entry gives false, not null.
 */
export const getGenericPassword = jest.fn(
  async ({ service }: { service: string }) => entries.get(service) ?? false,
);

export const resetGenericPassword = jest.fn(async ({ service }: { service: string }) =>
  entries.delete(service),
);
