/*
 * Runs a small two-screen stack inside a card to show the app's header parts in a real navigator.
 * The themed screen options apply to both screens, and each screen adds its own header buttons.
 * The button on the first screen pushes the second, where going back is left to the header.
 */
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, Text, View } from 'react-native';
import { HeaderLeft } from '../../../App/design/header/HeaderLeft';
import { HeaderTextButton } from '../../../App/design/header/HeaderTextButton';
import { HeaderTitle } from '../../../App/design/header/HeaderTitle';
import { useThemedScreenOptions } from '../../../App/design/header/useThemedScreenOptions';
import { type AppDesign, useAppDesign } from '../../../App/design/kit';
import { RoundedButton } from '../../../App/design/widgets/RoundedButton';
import { Images } from '../../../App/Images/images';
import { clearTheme } from './clearTheme';
import { Section } from './Section';

/**
 * Neither route takes parameters. Typing the names here lets the compiler reject a misspelt route
 * in `navigate`.
 */
const Stack = createNativeStackNavigator<{ 我的收藏: undefined; 編輯個人資料: undefined }>();
/**
 * Fills the required press handlers, so pressing these header buttons has no effect.
 */
const nothing = () => undefined;

export function Headers() {
  const { screenOptions } = useThemedScreenOptions();
  const { style } = useAppDesign(createStyle);
  // The independent tree keeps this navigator's state apart from any other container on the page.
  // With `documentTitle` off, moving between the screens leaves the browser tab's title alone.
  return (
    <Section title="頁首">
      <View style={style.stage}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }} theme={clearTheme}>
            <Stack.Navigator
              initialRouteName="我的收藏"
              screenOptions={{ ...screenOptions, contentStyle: style.content }}
            >
              <Stack.Screen
                name="我的收藏"
                options={{
                  headerTitle: HeaderTitle,
                  // Replaces the left side on this screen only; the second screen sets no
                  // `headerLeft`, so there the shared options and the navigator decide.
                  headerLeft: () => <HeaderLeft iconSource={Images.icoCloseDefault} onPress={nothing} />,
                  headerRight: () => <HeaderTextButton handlePressed={nothing} text="編輯" />,
                }}
              >
                {({ navigation }) => (
                  <RoundedButton title="下一頁" onPress={() => navigation.navigate('編輯個人資料')} />
                )}
              </Stack.Screen>
              <Stack.Screen
                name="編輯個人資料"
                options={{
                  // Both flags are fixed, so the button stays in this one state, next to the
                  // enabled one of the first screen.
                  headerRight: () => (
                    <HeaderTextButton disabled handlePressed={nothing} nickNameIsEmpty text="完成" />
                  ),
                }}
              >
                {() => <Text style={style.text}>按返回鍵回到上一頁</Text>}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </View>
    </Section>
  );
}

/**
 * The stage needs a set height: a navigator fills its parent, and a card that takes its height
 * from its content would give it none.
 */
const createStyle = ({ theme: { colors }, typography }: AppDesign) =>
  StyleSheet.create({
    stage: { height: 160 },
    content: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background.L0 },
    text: {
      ...typography.font.regular,
      ...typography.sizeAndSpacing.body.B3,
      color: colors.typographyAndIcon.S1,
    },
  });
