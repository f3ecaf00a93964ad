import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';
import { NoAnswerError } from './noAnswerError';

const ANSWER_LIMIT_MS = 5000;

/** Some devices' credential stores hang: whoever waits for one that doesn't answer gets a failure instead. */
function withinLimit<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new NoAnswerError('The secure store does not answer.')), ANSWER_LIMIT_MS);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}

/** The device's secure credential store: one user name and password for each service name. */
export const secureStore = {
  /** The stored password, null when there is none. Rejects when the store can't be read. */
  async get(service: string): Promise<string | null> {
    const credentials = await withinLimit(getGenericPassword({ service }));
    return credentials ? credentials.password : null;
  },

  async set(service: string, userName: string, password: string): Promise<void> {
    if (!(await withinLimit(setGenericPassword(userName, password, { service })))) {
      throw new Error(`The secure store refused "${userName}".`);
    }
  },

  async remove(service: string): Promise<void> {
    await withinLimit(resetGenericPassword({ service }));
  },
};
