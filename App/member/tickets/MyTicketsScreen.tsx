/*
 * Opens the web page with a member's tickets for one session. The wrapper takes the page's address
 * from the app config and passes it on as `webUrl`; the inner component adds the session id from
 * the route and hands the result to the connected web view.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { type AppDesign, useAppDesign } from '../../design/kit';
import type { AppContextValue } from '../../shell/context/AppContext';
import { withAppConfig } from '../../shell/context/withAppConfig';
import { appendParams } from '../../shell/deepLink/webLink';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { ConnectedWebView } from '../../webview/connectedWebView/ConnectedWebView';
import type { PageOwnerNavigation } from '../../webview/connectedWebView/pageRequests';

interface TicketsScreenProps {
  navigation: PageOwnerNavigation;
  route: { params?: RouteParams['MyTicketsScreen'] };
}

/** The tickets for one event session, on a page of the service. */
export function MyTicketsScreenV2({
  navigation,
  route,
  webUrl,
}: TicketsScreenProps & { webUrl?: string | null }) {
  const { style } = useAppDesign(createStyle);
  const sessionId = route.params?.sessionId;
  // The page is always for one session, so nothing is drawn without an id. With an id but no
  // configured address, only the empty background appears.
  if (!sessionId) return null;
  // The address's fragment is passed to `appendParams` separately: one ending in `#list` gives
  // `#list`, one without a fragment gives undefined.
  return (
    <SafeAreaView edges={['bottom']} style={style.page}>
      {Boolean(webUrl) && (
        <ConnectedWebView
          navigation={navigation}
          url={appendParams(webUrl ?? '', { event_session_id: sessionId }, webUrl?.match(/#.*/)?.[0])}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * The optional chain turns a missing ticketing section into an undefined `webUrl`, which the inner
 * component accepts, so an incomplete config doesn't throw.
 */
export const MyTicketsScreen = withAppConfig(
  ({ appConfig, ...props }: TicketsScreenProps & AppContextValue) => (
    <MyTicketsScreenV2 {...props} webUrl={appConfig.ticketing?.myTicketsScreen?.url} />
  ),
);

const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({ page: { flex: 1, backgroundColor: colors.background.L0 } });
