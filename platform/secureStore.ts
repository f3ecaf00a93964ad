import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';

/** The device's secure credential store: one user name and password for each service name. */
export const secureStore = {
  /** The stored password, null when there is none. Rejects when the store can't be read. */
  async get(service: string): Promise<string | null> {
    const credentials = await getGenericPassword({ service });
    return credentials ? credentials.password : null;
  },

  async set(service: string, userName: string, password: string): Promise<void> {
    if (!(await setGenericPassword(userName, password, { service }))) {
      throw new Error(`The secure store refused "${userName}".`);
    }
  },

  async remove(service: string): Promise<void> {
    await resetGenericPassword({ service });
  },
};
