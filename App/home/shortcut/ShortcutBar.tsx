/*
 * Renders the home screen's shortcut strip: a sideways scrolling list of sections with a fixed
 * menu button beside it, or `EmptyShortcut` when there are no sections. The sections, the
 * first-edit flag and the invalid shortcuts come from the store, and the component holds no state
 * of its own. A press on an item goes through `openShortcut`, which navigates and then tracks the
 * click. The menu button and the empty bar both go through `openEditor`, which tracks first and
 * then navigates to the `ShortCut` screen.
 */
import { Fragment, memo } from 'react';
import {
  Image,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { accessibilityLabels, spokenText, testProps } from '../../design/accessibility/testProps';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import type { ScreenNavigation } from '../../shell/navigation/navigation';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { EmptyShortcut } from './EmptyShortcut';
import { navigateFromShortCut } from './navigateFromShortCut';
import { ShortcutBarItem, ShortcutBarItemSkeleton } from './ShortcutBarItem';
import {
  filteredInvalidShortcutsSelector,
  isShortcutFirstEditSelector,
  type ShortcutBarSection,
  type ShortcutPlaceholder,
  shortcutBarSectionsSelector,
} from './shortcutSelectors';
import { type ShortcutData, ShortcutDataTypeOptions } from './shortcutState';
import { getTrayStyle } from './trayStyle';

interface ShortcutBarProps {
  navigation: ScreenNavigation;
  /** Name of the home tab in view. */
  tab: string;
  /**
   * Has no effect on the bar itself; it is handed on to the icon of each item.
   */
  enableGriefMode: boolean;
  customStyle?: StyleProp<ViewStyle>;
}

/**
 * Clicks of the bar share one category and action, so the payload alone tells them apart.
 */
const trackClick = (payload: object) =>
  Tracker.trackEvent(EVT_CATEGORY.HOME_FEED, EVT_ACTION.CLICK, { ...payload });

/**
 * A placeholder is an empty object, so the missing id tells it from a real shortcut. An item with
 * an empty id would count as a placeholder too.
 */
const isShortcut = (item: ShortcutData | ShortcutPlaceholder): item is ShortcutData => Boolean(item.id);

/**
 * `memo` skips a render while the props are shallowly equal; a change in a selected store value
 * still causes one.
 */
export const ShortcutBar = memo(function ShortcutBar(props: ShortcutBarProps) {
  const { navigation, tab, enableGriefMode, customStyle } = props;
  const dispatch = useAppDispatch();
  const sections = useAppSelector(shortcutBarSectionsSelector);
  const isFirstEdit = useAppSelector(isShortcutFirstEditSelector);
  const invalidShortcuts = useAppSelector(filteredInvalidShortcutsSelector);
  const { style } = useAppDesign(createStyle);

  // `editMode` follows the same flag that picks the menu button's label and icon, so the button
  // and the screen it opens agree.
  const openEditor = (button: string) => {
    trackClick({ button });
    navigation.navigate('ShortCut', { editMode: isFirstEdit });
  };

  // An invalid shortcut leads to the `ShortCut` screen, because its service or channel is no
  // longer in the lists. A valid one without an `actionLink` navigates nowhere, yet the click is
  // still tracked. `position` counts from 0 within its section, so the first item of a second
  // section reports 0 again, and `key` is what tells the two apart.
  const openShortcut = (shortcut: ShortcutData, { key }: ShortcutBarSection, position: number) => {
    const { actionLink, id, title, type } = shortcut;
    if (invalidShortcuts.some((invalid) => invalid.id === id)) {
      navigation.navigate('ShortCut', { editMode: false });
    } else if (actionLink) {
      // The callback serves shortcuts that open by link: the link is dispatched as an internal
      // deep link. Channels don't use it, since they are navigated to directly.
      navigateFromShortCut(navigation, shortcut, (link) => dispatch(updateInternalDeepLink(link)));
    }
    // Spreading `false` adds nothing, so `target_url` is present just for services.
    trackClick({
      button: key,
      button_id: title,
      item_position: position,
      tab,
      ...(type === ShortcutDataTypeOptions.SERVICES && { target_url: actionLink }),
    });
  };

  // A home list that hasn't come yet yields a section of four placeholders, so no sections means
  // that the home list is known to be empty, not that it is loading. The hooks above must stay
  // before this return, as React needs the same hooks in every render.
  if (sections.length === 0) {
    return <EmptyShortcut customStyle={customStyle} onClick={() => openEditor('add_shortcut')} />;
  }
  const menuText = t(isFirstEdit ? 'shortCut.shortcut' : 'shortCut.menu');
  return (
    <View style={[style.bar, customStyle]}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={style.list}
        contentContainerStyle={style.listContent}
      >
        {sections.map((section, sectionIndex) => (
          <Fragment key={section.key}>
            {sectionIndex > 0 && <View style={style.separator} />}
            {section.data.map((item, position) =>
              isShortcut(item) ? (
                <ShortcutBarItem
                  key={`${item.id}-${position}`}
                  shortcut={item}
                  enableGriefMode={enableGriefMode}
                  onClick={(shortcut) => openShortcut(shortcut, section, position)}
                />
              ) : (
                <ShortcutBarItemSkeleton key={position} />
              ),
            )}
          </Fragment>
        ))}
      </ScrollView>
      <TouchableOpacity
        {...testProps(accessibilityLabels.SHORTCUT.MENU_BUTTON)}
        {...spokenText(menuText)}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={() => openEditor(isFirstEdit ? 'edit_shortcut' : 'menu')}
        style={style.menu}
      >
        <Image source={isFirstEdit ? Images.icoAdd : Images.icoMenu} style={style.menuIcon} />
        <Text allowFontScaling={false} style={style.menuText}>
          {menuText}
        </Text>
      </TouchableOpacity>
    </View>
  );
});

const createStyle = (design: AppDesign) => {
  const { sizing, spacing, theme, typography } = design;
  const { colors } = theme;
  // Kept in a variable because the menu needs the tray's background color again. The list takes
  // whatever width the 48 wide menu leaves, and the menu's shadow, shifted by -4, falls to the
  // left onto the list's edge.
  const tray = getTrayStyle(design);
  return StyleSheet.create({
    bar: { ...tray, height: 72, flexShrink: 1, flexDirection: 'row' },
    list: { flex: 1, borderBottomLeftRadius: 20 },
    listContent: { alignItems: 'center', paddingHorizontal: spacing.xs },
    separator: { width: 1, height: 40, marginHorizontal: spacing.xxs, backgroundColor: colors.stroke.S1 },
    menu: {
      width: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomRightRadius: 20,
      backgroundColor: tray.backgroundColor,
      boxShadow: [
        { offsetX: -4, offsetY: 0, blurRadius: 6, spreadDistance: -4, color: 'rgba(0, 0, 0, 0.16)' },
      ],
    },
    menuIcon: {
      width: sizing.m,
      height: sizing.m,
      marginVertical: spacing.xxs,
      tintColor: colors.typographyAndIcon.P2,
    },
    menuText: {
      ...typography.font.regular,
      fontSize: typography.size.xs,
      lineHeight: typography.lineHeight.xs,
      marginTop: 2,
      color: colors.typographyAndIcon.P2,
    },
  });
};
