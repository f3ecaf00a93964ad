/*
 * Shows the app's tab bar over six scrolling pages in a small stage. Every page reports its
 * scrolling to one shared animation object, and the custom tab bar receives that object together
 * with the header. The two height constants tie the parts together: the hook, the bar and the
 * pages' top padding all have to agree on them.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../../App/design/kit';
import { TabBarLabel } from '../../../App/design/tabBar/TabBarLabel';
import { Tabbar } from '../../../App/design/tabBar/Tabbar';
import { useCollapsibleHeader } from '../../../App/home/header/useCollapsibleHeader';
import { clearTheme } from './clearTheme';
import { Section } from './Section';

const Tab = createMaterialTopTabNavigator();
/**
 * Each entry is a route name, a key and the text of its tab at once, so no two may be equal.
 */
const CHANNELS = ['推薦', '港聞', '娛樂', '生活', '科技', '旅遊'];
/**
 * This is also the scroll range given to the bar, so changing it moves the header, the range and
 * the page padding together.
 */
const HEADER_HEIGHT = 56;
const TAB_HEIGHT = 40;

/** The tab bar of the home screen: it slides away with the header above it. */
export function TabBars() {
  const { style, theme } = useAppDesign(createStyle);
  // Takes the header's height and the height of header plus tabs, here 56 and 96. It is called
  // once for all tabs, so the pages share one collapse state instead of having one each.
  const collapsibleAnimation = useCollapsibleHeader(HEADER_HEIGHT, HEADER_HEIGHT + TAB_HEIGHT);
  const header = (
    <View style={style.header}>
      <Text style={style.headerText}>往下捲動，頁首會收起</Text>
    </View>
  );
  // Builds the options per tab because the label needs its index, which the navigator doesn't pass
  // to `tabBarLabel`. The label's text arrives as `children`.
  const options = (index: number): MaterialTopTabNavigationOptions => ({
    tabBarLabel: ({ children, focused }) => <TabBarLabel focused={focused} index={index} label={children} />,
  });
  // The two scroll handlers differ in form: `onScroll` is handed the bare native event, while
  // `onScrollEndDrag` is passed on as it is and gets the whole event. A throttle of 16 ms lets the
  // animation follow at about one event per frame at 60 Hz.
  return (
    <Section title="分頁列">
      <View style={style.stage}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }} theme={clearTheme}>
            <Tab.Navigator
              screenOptions={{
                tabBarIndicatorStyle: { backgroundColor: theme.colors.button.P1 },
                tabBarItemStyle: style.tab,
                tabBarScrollEnabled: true,
                tabBarStyle: style.tabBar,
              }}
              tabBar={(props) => (
                <Tabbar
                  {...props}
                  collapsibleAnimation={collapsibleAnimation}
                  header={header}
                  headerScrollRange={HEADER_HEIGHT}
                />
              )}
            >
              {CHANNELS.map((channel, index) => (
                <Tab.Screen key={channel} name={channel} options={options(index)}>
                  {() => (
                    <ScrollView
                      contentContainerStyle={style.page}
                      scrollEventThrottle={16}
                      testID={`page-${channel}`}
                      onScroll={({ nativeEvent }) => collapsibleAnimation.onScroll(nativeEvent)}
                      onScrollEndDrag={collapsibleAnimation.onScrollEndDrag}
                    >
                      {Array.from({ length: 12 }, (_, row) => (
                        <Text key={row} style={style.row}>
                          {channel}新聞 {row + 1}
                        </Text>
                      ))}
                    </ScrollView>
                  )}
                </Tab.Screen>
              ))}
            </Tab.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </View>
    </Section>
  );
}

/**
 * The stage has a set height so that the pages scroll inside it, and it hides what slides past its
 * edge. Pages start with 56 + 40 = 96 of padding, which keeps the first row clear of the header
 * and tabs. Elevation and shadow are cleared to remove the navigator's default ones, and the
 * automatic tab width lets each tab fit its label.
 */
const createStyle = ({ spacing, theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    stage: { height: 280, overflow: 'hidden' },
    header: { height: HEADER_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.m },
    headerText: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.P2,
    },
    tabBar: { height: TAB_HEIGHT, backgroundColor: 'transparent', elevation: 0, boxShadow: 'none' },
    tab: { width: 'auto', height: TAB_HEIGHT, padding: 0, paddingHorizontal: spacing.m },
    page: { paddingTop: HEADER_HEIGHT + TAB_HEIGHT, backgroundColor: colors.background.L0 },
    row: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B2,
      padding: spacing.m,
      borderBottomWidth: 1,
      borderBottomColor: colors.stroke.S1,
      color: colors.typographyAndIcon.P2,
    },
  });
