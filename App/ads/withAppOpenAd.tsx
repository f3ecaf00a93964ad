/*
 * Wraps a screen so that content opened through a deep link can be held back until an app-open ad
 * has finished. The content comes from the screen's own props or the store, and a table keyed by
 * route name decides whether an ad may come first and when the content is there. When the content
 * becomes ready, the wrapper sets canShowContent to false while rendering and then asks the
 * mounted ad component to start. That component reports its end through a callback, which turns
 * canShowContent true again.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import hoistNonReactStatics from 'hoist-non-react-statics';
import { type ComponentType, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { articleSelector } from '../article/articleState';
import { advertisingIdSelector, getAllSegmentsSelector } from '../Config/appSelectors';
import { adConfigSelector, appOpenAdConfigSelector } from '../Config/configSelectors';
import type { AppOpenAdControl } from '../Config/defaultAppConfig';
import { ArticleContentType } from '../lists/listTypes';
import { getAppOpenAdType, isOpenViaDeeplink } from '../shell/deepLink/linkOrigin';
import { isInDomainList } from '../shell/deepLink/webLink';
import { useAppSelector } from '../shell/store/hooks';
import { issueSelector } from '../stories/issueState';
import { ArticleAppOpenAd } from './ArticleAppOpenAd';
import type { AdContent } from './adTargeting';
import type { AppOpenAdParams } from './useAppOpenAd';

type Content = AdContent & { blockAd?: boolean | null; contentType?: string; hasDetail?: boolean };

interface OpenedContent {
  article?: Content | null;
  issue?: Content | null;
  link?: string;
}

export interface AppOpenAdProps {
  /** False while an ad comes first. */
  canShowContent: boolean;
}

interface ContentRoute {
  name: string;
  params?: { articleId?: number | string; issueId?: number | string; url?: string };
}

/** For each screen that may follow an ad: whether its content allows one, and whether it is there. */
const CONTENT_SCREENS: Partial<
  Record<
    string,
    {
      allowsAd(content: OpenedContent, control: AppOpenAdControl): boolean;
      isReady(content: OpenedContent): boolean;
    }
  >
> = {
  ArticleDetail: {
    // A missing article passes this check, so the ad component can mount while the article still
    // loads; isReady then holds back the request.
    allowsAd: ({ article }) => !article?.blockAd && article?.contentType !== ArticleContentType.PHOTOSTORY,
    isReady: ({ article }) => article?.hasDetail === true,
  },
  PhotoStoryV3: {
    allowsAd: ({ article }) => !article?.blockAd,
    isReady: ({ article }) => article?.hasDetail === true,
  },
  IssueDetail: {
    allowsAd: ({ issue }) => !issue?.blockAd,
    isReady: ({ issue }) => Boolean(issue?.issueId),
  },
  WebView: {
    // Web pages need positive proof: the link's domain must be in the configured list, whereas
    // articles and issues pass unless something blocks them.
    allowsAd: ({ link }, { whitelistedDomain }) => isInDomainList(whitelistedDomain, link),
    isReady: ({ link }) => Boolean(link),
  },
};

/** The article or issue that the screen brings itself, else the one its route names. */
function useContent(route: ContentRoute, props: OpenedContent): OpenedContent {
  const { articleId, issueId, url } = route.params ?? {};
  const storedArticle = useAppSelector(articleSelector(articleId));
  // An absent id stays undefined, since Number(undefined) would give NaN; a route's '12' becomes
  // 12. Both selectors run on every route because hooks cannot be conditional.
  const storedIssue = useAppSelector(issueSelector(issueId === undefined ? undefined : Number(issueId)));
  return {
    article: props.article ?? (storedArticle as Content | undefined),
    issue: props.issue ?? (route.name === 'IssueDetail' ? storedIssue : undefined),
    link: route.name === 'WebView' ? url : undefined,
  };
}

/** Puts an ad before content that a push notification or an outside link opened. */
export function withAppOpenAd<Props extends AppOpenAdProps>(Screen: ComponentType<Props>) {
  function WithAppOpenAd(props: Omit<Props, keyof AppOpenAdProps>) {
    const route = useRoute() as ContentRoute;
    const isFocused = useIsFocused();
    const control = useAppSelector(appOpenAdConfigSelector);
    const { APP_OPEN_AD } = useAppSelector(adConfigSelector);
    const adSegments = useAppSelector(getAllSegmentsSelector);
    const advertisingId = useAppSelector(advertisingIdSelector);
    const { article, issue, link } = useContent(route, props as OpenedContent);
    // Undefined for a route without an entry; hasAd and isReady are then false and the content is
    // not held back.
    const screen = CONTENT_SCREENS[route.name];

    // biome-ignore lint/correctness/useExhaustiveDependencies: what covers the screen later ends no ad
    const hasAd = useMemo(
      () =>
        isFocused &&
        control.enableAdInArticle &&
        isOpenViaDeeplink(route) &&
        screen?.allowsAd({ article, issue, link }, control) === true,
      [route, control, article, issue, link],
    );
    const isReady = screen?.isReady({ article, issue, link }) === true;

    // Starts true, so a screen that gets no ad is never held back.
    const [canShowContent, setCanShowContent] = useState(true);
    const [wasReady, setWasReady] = useState(false);
    // While drawing, or the content would be seen for a moment.
    if (wasReady !== isReady) {
      // React repeats this render at once, before the children are drawn; the second pass finds
      // both values equal and stops. If isReady falls back to false, canShowContent stays as it
      // is.
      setWasReady(isReady);
      if (isReady && hasAd) setCanShowContent(false);
    }
    const showContent = useCallback(() => setCanShowContent(true), []);
    const ad = useRef<{ requestAd(): void }>(null);
    // Runs after the commit, when the ref of a mounted ad is filled. Without an ad the ref is null
    // and the call does nothing.
    useEffect(() => {
      if (isReady) ad.current?.requestAd();
    }, [isReady]);

    // Empty values leave out their key altogether instead of passing undefined.
    const adParams: AppOpenAdParams = {
      adSegments,
      ...(advertisingId && { advertisingId }),
      ...(article && { article }),
      ...(issue && { issue }),
      ...(link && { link }),
    };
    return (
      <>
        <Screen {...({ ...props, canShowContent } as Props)} />
        {hasAd && (
          <ArticleAppOpenAd
            ref={ad}
            adParams={adParams}
            appOpenAdConfig={APP_OPEN_AD}
            appOpenAdControl={control}
            articleAppOpenAdFinished={showContent}
            openAdType={getAppOpenAdType(route)}
          />
        )}
      </>
    );
  }
  WithAppOpenAd.displayName = `withAppOpenAd(${Screen.displayName ?? Screen.name ?? ''})`;
  return hoistNonReactStatics(WithAppOpenAd, Screen);
}
