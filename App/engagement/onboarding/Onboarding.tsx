/*
 * Shows a set of introductory pages in a pager, with dots for the position and two buttons below.
 * Swipes come back from the pager as positions, which move the dots and are reported to analytics.
 * The buttons hand the decision to the caller through the two callbacks and are reported as well.
 * Each event carries the screen the reader was on, counted from 1, and the number of screens.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PagerView } from '../../../platform/pagerView';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import type { Payload } from '../../analytics/payloads/payloadText';
import { screenNames } from '../../analytics/screenNames';
import { Tracker } from '../../analytics/Tracker';
import type { OnboardingSet } from '../../Config/Onboarding/onboardingConfig';
import { accessibilityLabels, testProps } from '../../design/accessibility/testProps';
import { StyleFactory, useTheme } from '../../design/theme';
import { FlexSpacing } from './FlexSpacing';
import { OnboardingActionFooter } from './OnboardingActionFooter';
import { OnboardingPage } from './OnboardingPage';

interface OnboardingProps {
  /**
   * The titles of its pages serve as React keys for both pages and dots, so they must differ from
   * one another.
   */
  config: OnboardingSet;
  /**
   * Receives the confirm button's link; following it is left to the caller.
   */
  onCtaButtonTap: (actionLink: string) => void;
  onDismissTap: () => void;
}

/** Pages that introduce the app, or what is new in it, before the main UI. */
export function Onboarding({ config, onCtaButtonTap, onDismissTap }: OnboardingProps) {
  const { action, contents, trackingMode } = config;
  const { cancel, confirm } = action;
  const { style, theme } = useTheme(styleFactory);
  const insets = useSafeAreaInsets();
  // Drives the dots, while the ref below serves the events: it can be read and changed at once,
  // without waiting for a render.
  const [page, setPage] = useState(0);
  const lastPage = useRef(0);

  // The payload is spread last, so an event can add to these fields or override them.
  const track = (event: string, payload?: Payload) =>
    Tracker.trackEvent(EVT_CATEGORY.ONBOARDING, event, {
      current_screen: lastPage.current + 1,
      mode: trackingMode,
      total_screen: contents.length,
      ...payload,
    });

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once, as the pages come up
  useEffect(() => {
    Tracker.trackScreenView(screenNames.ON_BOARDING);
    track(EVT_ACTION.ONBOARDING_LANDING);
  }, []);

  const onPageSelected = (position: number) => {
    // A report of the page already shown is neither a swipe nor a reason to render.
    if (position === lastPage.current) return;
    // Tracked before the ref moves, so the event names the page that was left: going from position
    // 0 to 1 sends current_screen 1 and right_to_left.
    track(EVT_ACTION.ONBOARDING_SWIPE, {
      direction: position > lastPage.current ? 'right_to_left' : 'left_to_right',
    });
    lastPage.current = position;
    setPage(position);
  };

  return (
    <View style={[style.root, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View {...testProps(accessibilityLabels.ONBOARD.SCREEN)} accessible={false} style={style.column}>
        <FlexSpacing />
        <View style={style.pager}>
          <PagerView
            style={style.pages}
            onPageSelected={({ nativeEvent }) => onPageSelected(nativeEvent.position)}
          >
            {contents.map((content) => (
              <OnboardingPage key={content.title} content={content} />
            ))}
          </PagerView>
          <View style={style.dots}>
            {contents.map(({ title }, index) => (
              <View
                key={title}
                style={[
                  style.dot,
                  { backgroundColor: theme.colors[index === page ? 'highlight' : 'skeletonColor'] },
                ]}
              />
            ))}
          </View>
        </View>
        <OnboardingActionFooter
          cancelButtonTitle={cancel.title}
          primaryButtonTitle={confirm.title}
          style={style.footer}
          onCancelButtonClick={() => {
            // The caller acts first and the event follows; it needs only the ref and the config,
            // which this closure still holds even if the caller has removed the screen.
            onDismissTap();
            track(EVT_ACTION.ONBOARDING_CLICK, { button: cancel.title });
          }}
          onPrimaryButtonClick={() => {
            onCtaButtonTap(confirm.actionLink);
            track(EVT_ACTION.ONBOARDING_CLICK, { button: confirm.title });
          }}
        />
        <FlexSpacing />
      </View>
    </View>
  );
}

/**
 * The column shares its height as 0.6 + 7 + 1.6 + 0.6 = 9.8 parts, the spacers included: of 980
 * points the pager gets 700, the footer 160 and each spacer 60. The dots lie over the pages, in
 * the room that each page leaves free at its bottom.
 */
const styleFactory = StyleFactory.createStyle(({ colors }) => ({
  root: { flex: 1, alignItems: 'center', backgroundColor: colors.foreground },
  column: { flex: 1, width: '100%', maxWidth: 428 },
  pager: { flex: 7 },
  pages: { flex: 1 },
  dots: {
    position: 'absolute',
    bottom: 24,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 8,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  footer: { flex: 1.6, justifyContent: 'center' },
}));
