/*
 * Draws what stands above the first row: the host's own header, and below it the weather or the
 * followed channels, depending on the list type. The weather and the followed channels are
 * components of their own, so their store subscriptions exist only in lists that show them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { EVT_ACTION } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { weatherConfigSelector } from '../../Config/configSelectors';
import { Metrics } from '../../design/styles/Metrics';
import { getSubsribedChannelTitleSelector } from '../../home/shortcut/subscribedChannels';
import { WeatherSummary } from '../../home/weather/WeatherSummary';
import { useAppSelector } from '../../shell/store/hooks';
import { ListType } from '../listTypes';
import type { ListHost } from './listHost';
import { MyContentHeader } from './MyContentHeader';

interface CommonListHeaderProps {
  host: ListHost;
  listType: ListType;
  isActive: boolean;
  refreshing: boolean;
  children?: ReactNode;
}

/** Everything above the first row. */
export function CommonListHeader({ host, listType, isActive, refreshing, children }: CommonListHeaderProps) {
  // While the list is inactive the host's header is not mounted, and a margin of the header's
  // height is set at the top instead.
  return (
    <View style={!isActive && { marginTop: Metrics.headerHeight }}>
      {isActive && children}
      {listType === ListType.RECOMMEND && <Weather refreshing={refreshing} />}
      {listType === ListType.MY_CONTENT && <FollowedChannels host={host} />}
    </View>
  );
}

function Weather({ refreshing }: { refreshing: boolean }) {
  const weather = useAppSelector(weatherConfigSelector);
  // Covers a configuration that is absent as well as one that is switched off.
  if (!weather?.enable) return null;
  return <WeatherSummary detailUrl={weather.detailUrl ?? null} refreshing={refreshing} />;
}

function FollowedChannels({ host }: { host: ListHost }) {
  const subscriptionsCount = useAppSelector(getSubsribedChannelTitleSelector).length;
  const manageChannels = () => {
    // Reads the host at the press, so the event carries the tab name of that moment rather than
    // that of the last render.
    const { eventCategory, props } = host.now();
    Tracker.trackEvent(eventCategory, EVT_ACTION.CLICK, {
      tab: props.categoryName,
      button: 'subscribed_channel',
    });
    props.navigation.navigate('MyContentSubscriptionManagement');
  };
  return <MyContentHeader onPress={manageChannels} subscriptionsCount={subscriptionsCount} />;
}
