import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

/** What the app does to the one page on the screen. */
export const shownPage = {
  postMessage: jest.fn(),
  goBack: jest.fn(),
  goForward: jest.fn(),
  stopLoading: jest.fn(),
  reload: jest.fn(),
};

/** A plain view: tests read its properties and call its events. */
export function WebView({ ref, ...props }: { ref?: Ref<typeof shownPage> }) {
  useImperativeHandle(ref, () => shownPage, []);
  return <View testID="web-view" {...props} />;
}
