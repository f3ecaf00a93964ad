import { type AppOpenAdProps, withAppOpenAd } from '../../ads/withAppOpenAd';
import { WebViewFromNavigation, type WebViewFromNavigationProps } from './WebViewFromNavigation';

/** The page as a screen of its own, perhaps behind an ad. */
export const WebViewScreen = withAppOpenAd<WebViewFromNavigationProps & AppOpenAdProps>(
  WebViewFromNavigation,
);
