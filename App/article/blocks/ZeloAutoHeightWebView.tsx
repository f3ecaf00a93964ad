import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { WebView, type WebViewProps } from '../../../platform/webView';

const fill = { flex: 1, backgroundColor: 'transparent' };
/** How long a screen takes to slide in. */
const SCREEN_TRANSITION_MS = 350;
/** By their navigation objects: what comes into view there later needn't wait. */
const openedScreens = new WeakSet<object>();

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
      const show = () => {
        openedScreens.add(navigation);
        setIsShown(true);
      };
      const timer = setTimeout(show, openedScreens.has(navigation) ? 0 : SCREEN_TRANSITION_MS);
      return () => clearTimeout(timer);
    }, [navigation]),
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
