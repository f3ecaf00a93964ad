/*
 * Draws the video tab: a header laid over a feed of videos, or a maintenance panel in place of the
 * feed. The panel appears in two ways. The configuration flag swaps the list out altogether, while
 * a failed request leaves CommonListScreen mounted and lets it draw the panel through
 * errorHandler. The collapsible wrapper supplies the animation that shifts the header and is also
 * handed to the list.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EVT_CATEGORY } from '../../analytics/events';
import { appConfigSelector } from '../../Config/configSelectors';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { CommonListScreen, type CommonListScreenProps } from '../../lists/commonListScreen/CommonListScreen';
import { ListType } from '../../lists/listTypes';
import { bottomTabRoutes } from '../../shell/navigation/tabRoutes';
import { useAppSelector } from '../../shell/store/hooks';
import { Header } from '../header/Header';
import { type CollapsibleAnimationProps, withCollapsibleAnimationHOC } from '../header/withCollapsibleHeader';
import { MaintenanceMessage } from './MaintenanceMessage';

/**
 * Accepts whole numbers from 500 to 599: 503 counts, while 404, the text '503' and an Error object
 * don't.
 */
const isServerError = (error: unknown): boolean =>
  Number.isInteger(error) && Number(error) >= 500 && Number(error) <= 599;

/** The video service is down: the feed gives way until a request from there succeeds. */
const errorHandler: CommonListScreenProps['errorHandler'] = {
  // The second condition keeps the panel up during a fetch begun from it, even if no server error
  // is set at that moment.
  shouldShowErrorScreen: ({ error, listType, fetchingFromErrorScreen }) =>
    listType === ListType.OTT_VIDEO && (isServerError(error) || fetchingFromErrorScreen),
  // The ScrollView carries the refresh control, so the reader can pull to try again from the
  // panel. `Maintenance` and `maintenance` are declared further down, which works because this
  // function runs only after the module has loaded.
  renderErrorScreen: (renderRefreshControl) => (
    <ScrollView contentContainerStyle={maintenance.filled} refreshControl={renderRefreshControl()}>
      <Maintenance />
    </ScrollView>
  ),
};

const Maintenance = () => (
  <View style={maintenance.view}>
    <MaintenanceMessage />
  </View>
);

function VideoTab({ collapsibleAnimation }: CollapsibleAnimationProps) {
  const navigation = useNavigation();
  const route = useRoute();
  const { style } = useAppDesign(createStyle);
  // A configuration without this flag counts as not active, so the feed shows.
  const isMaintenanceActive = useAppSelector(
    (state) => appConfigSelector(state).video?.maintenance?.isActive ?? false,
  );
  return (
    <SafeAreaView edges={['top']} style={style.screen}>
      <View style={style.content}>
        <Animated.View style={[style.header, collapsibleAnimation.headerTranslateYStyle]}>
          <Header navigation={navigation} screenName={EVT_CATEGORY.ZELO_TV} showSearchInput />
        </Animated.View>
        {isMaintenanceActive ? (
          <Maintenance />
        ) : (
          <CommonListScreen
            listType={ListType.OTT_VIDEO}
            navigation={navigation}
            route={route}
            routeName={bottomTabRoutes.video}
            collapsibleAnimation={collapsibleAnimation}
            enableAutoPlayNext
            errorHandler={errorHandler}
            trackingCategory={EVT_CATEGORY.ZELO_TV}
          />
        )}
        <ToastrBar containerStyle={style.toast} />
      </View>
    </SafeAreaView>
  );
}

/** The bottom tab of the video channel, whose videos play one after the other. */
export const OTTVideoList = withCollapsibleAnimationHOC(Metrics.searchHeaderBarHeight)(VideoTab);

/**
 * flexGrow lets the scroll content fill the screen, which gives the centred panel inside it a
 * height to centre in. The top padding equals the header's height because the header is positioned
 * absolutely and would otherwise cover that part.
 */
const maintenance = StyleSheet.create({
  filled: { flexGrow: 1 },
  view: { flex: 1, justifyContent: 'center', paddingTop: Metrics.searchHeaderBarHeight },
});

const createStyle = ({ theme: { colors, colorScheme } }: AppDesign) => {
  // Shared by the screen and the header, so the strip that SafeAreaView keeps free at the top has
  // the header's colour.
  const bar = { backgroundColor: colorScheme === 'dark' ? colors.background.L3 : colors.background.L1 };
  return StyleSheet.create({
    screen: { ...bar, flex: 1 },
    content: { flex: 1, overflow: 'hidden', backgroundColor: colors.background.L0 },
    header: {
      ...bar,
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 1,
      height: Metrics.searchHeaderBarHeight,
    },
    toast: { bottom: 0 },
  });
};
