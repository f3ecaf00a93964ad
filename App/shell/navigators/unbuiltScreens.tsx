/*
 * Gives several routes a simple placeholder view until they have content. A factory binds a title
 * to one shared view and returns a component for it; the view takes its styles from the design kit
 * and shows the title, a fixed note and the toast bar. Next to the components stand route option
 * creators, which copy a screen name and a title out of the route's parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, Text, View } from 'react-native';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { ToastrBar } from '../../design/toast/ToastrBar';
import type { RouteOptionsCreator } from '../navigation/routeOptions';

interface UnbuiltScreenProps {
  name: string;
  /** The route draws no header to go back from. */
  hasOwnClose?: boolean;
}

function UnbuiltScreen({ name, hasOwnClose }: UnbuiltScreenProps) {
  // `createStyles` is a const declared further down. That works because it is read on render, when
  // the whole module has been evaluated.
  const { style } = useAppDesign(createStyles);
  const navigation = useNavigation();
  return (
    <View style={style.screen}>
      <View style={style.line} />
      <Text style={style.name}>{name}</Text>
      <Text style={style.note}>此頁面將於稍後推出</Text>
      {hasOwnClose && (
        <Pressable accessibilityRole="button" style={style.close} onPress={navigation.goBack}>
          <Text style={style.closeText}>返回</Text>
        </Pressable>
      )}
      <ToastrBar />
    </View>
  );
}

/**
 * The screens that are still to be built, each under the name of its real one: a new screen takes over by
 * taking its line out of here and its import to its own file.
 */
const unbuilt = (name: string, options?: Omit<UnbuiltScreenProps, 'name'>) => () => (
  <UnbuiltScreen name={name} {...options} />
);

/**
 * `as const` keeps values such as 'center' as literal types; widened to string they would no
 * longer fit the style props.
 */
const createStyles = ({ spacing, cornerRadius, theme, typography }: AppDesign) =>
  ({
    screen: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.l,
      backgroundColor: theme.colors.background.L0,
    },
    line: {
      width: spacing.l,
      height: 3,
      borderRadius: 2,
      marginBottom: spacing.m,
      backgroundColor: theme.colors.button.P1,
    },
    name: {
      ...typography.font.medium,
      ...typography.sizeAndSpacing.title.H3,
      color: theme.colors.typographyAndIcon.P1,
      textAlign: 'center',
    },
    note: {
      ...typography.sizeAndSpacing.body.B3,
      marginTop: spacing.xs,
      color: theme.colors.typographyAndIcon.S1,
    },
    close: {
      marginTop: spacing.l,
      paddingHorizontal: spacing.l,
      paddingVertical: spacing.s,
      borderRadius: cornerRadius.m,
      backgroundColor: theme.colors.button.S1,
    },
    closeText: { ...typography.sizeAndSpacing.body.B3, color: theme.colors.typographyAndIcon.P2 },
  }) as const;

// Login and profile
export const ProfileScreen = unbuilt('編輯會員帳戶');
/**
 * Each call of `unbuilt` makes a new component type, so it is called once here at module level.
 * Called during a render, it would make React unmount and remount the screen each time.
 */
export const BoundAccountsScreen = unbuilt('帳戶綁定');
/**
 * A route opened without parameters counts as an empty object, so both options come out undefined
 * instead of the read throwing.
 */
const editProfileNavigationOptions: RouteOptionsCreator = ({ route }) => {
  const { screenName, title } = (route.params ?? {}) as { screenName?: string; title?: string };
  return { screenName, title };
};
export const EditProfileTextScreen = unbuilt('編輯個人資料');
export const editProfileTextNavigationOptions = editProfileNavigationOptions;
export const EditProfileMenuRowScreen = unbuilt('編輯個人資料');
/**
 * The same function as for the text route: a change to it reaches both.
 */
export const editProfileMenuRowScreenNavigationOptions = editProfileNavigationOptions;
