import { Linking } from 'react-native';

export const linking = {
  /** The link that started the app. */
  getInitialURL: (): Promise<string | null> => Linking.getInitialURL(),
  /** Links that reach the running app. Gives the function that stops the listening. */
  addURLListener(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  /** Opens the link outside the app. Fails when no app takes it. */
  openURL: async (url: string): Promise<void> => {
    await Linking.openURL(url);
  },
};
