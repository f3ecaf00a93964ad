import { View } from 'react-native';

/** A plain view: tests read its properties and call its events. */
export const WebView = (props: object) => <View testID="web-view" {...props} />;
