import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { WebView, type WebViewProps } from '../../../platform/webView';

const fill = { flex: 1, backgroundColor: 'transparent' };
/** How long a screen takes to slide in. */
const SCREEN_TRANSITION_MS = 350;

/**
 * A web page as tall as its content. It is created once its screen has opened, stays while other screens
 * lie over it, and is gone before its screen slides away.
 */
export function ZeloAutoHeightWebView(props: WebViewProps) {
  const navigation = useNavigation();
  const [isShown, setIsShown] = useState(false);
  const [height, setHeight] = useState(1);

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setIsShown(true), SCREEN_TRANSITION_MS);
      return () => clearTimeout(timer);
    }, []),
  );
  useEffect(() => navigation.addListener('beforeRemove', () => setIsShown(false)), [navigation]);

  if (!isShown) return null;
  const { source, style } = props;
  return (
    <View style={[style, { height }]}>
      <WebView
        {...props}
        // Another text is another page.
        key={'html' in source ? source.html : source.uri}
        style={fill}
        onContentHeightChange={setHeight}
      />
    </View>
  );
}
