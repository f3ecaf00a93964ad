/*
 * Puts together the shortcut screen: tabs, the list of all shortcuts or the reader's own, the
 * header buttons and a warning about invalid shortcuts. The store supplies the sections, the
 * pinned and the invalid shortcuts, while useShortcutEditor holds the tab, the editing mode and
 * the selection. Taps in either list go back to the editor as changes or to openShortcut for
 * navigation. Header buttons and the back key reach the current editor through a ref, so they
 * needn't be set up anew with each change of the selection.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderLeft } from '../../design/header/HeaderLeft';
import { type AppDesign, useAppDesign } from '../../design/kit';
import { Metrics } from '../../design/styles/Metrics';
import { ToastrBar } from '../../design/toast/ToastrBar';
import { addToast } from '../../design/toast/toastrState';
import { useAndroidBackHandler } from '../../design/widgets/useAndroidBackHandler';
import { DOUBLE_TAP_MS } from '../../design/widgets/useTakesTaps';
import { useThemedActionSheet } from '../../design/widgets/useThemedActionSheet';
import { useThrottle } from '../../design/widgets/useThrottle';
import {
  filteredInvalidShortcutsSelector,
  pinnedShortcutSelector,
  shortcutSectionSelector,
  TAB_INDEX,
} from '../../home/shortcut/shortcutSelectors';
import { type ShortcutData, ShortcutDataTypeOptions } from '../../home/shortcut/shortcutState';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { updateInternalDeepLink } from '../../shell/deepLink/deepLinkState';
import type { RouteParams } from '../../shell/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../shell/store/hooks';
import { leaveForShortcut } from '../leaveForShortcut';
import { MyShortCut } from './MyShortCut';
import { RemovedShortCutsAlert } from './RemovedShortCutsAlert';
import { ShortCutCenterTabBar } from './ShortCutCenterTabBar';
import { ShortCutList } from './ShortCutList';
import { ShortcutRightHeader } from './ShortcutRightHeader';
import { useShortcutEditor } from './useShortcutEditor';

/**
 * The position here is the index that the tab bar reports and that gets compared with TAB_INDEX,
 * so the order must agree with it.
 */
const tabs = [t('shortCut.all'), t('shortCut.custom')];
/**
 * The index of the give-up choice among the options of the action sheet below.
 */
const GIVE_UP = 0;

/**
 * Takes the step as an argument so that all header buttons can go through one throttle. Separate
 * throttles would let the second tap of a double one through after the button has changed.
 */
const runStep = (step: () => void) => step();

/** Where readers choose the shortcuts of the home screen and put them in order. */
export function ShortCut() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'ShortCut'>, 'ShortCut'>>();
  const dispatch = useAppDispatch();
  const { showThemedActionSheetWithOptions } = useThemedActionSheet();
  const { style, theme } = useAppDesign(createStyle);
  const sections = useAppSelector(shortcutSectionSelector);
  const invalidShortcuts = useAppSelector(filteredInvalidShortcutsSelector);
  const pinnedShortCuts = useAppSelector(pinnedShortcutSelector);
  // Opens in editing mode only if the route asks for it; missing params mean no.
  const editor = useShortcutEditor(params?.editMode ?? false);
  const { activeTab, events, isEditing, selection } = editor;

  // Leaves at once when there is no working list. Otherwise the reader is asked first, and any
  // choice but giving up keeps the screen open.
  function goBack() {
    if (!editor.hasWorkingList) {
      navigation.goBack();
      return;
    }
    showThemedActionSheetWithOptions(
      {
        title: t('shortCut.giveUpEdit'),
        options: [t('shortCut.giveUp'), t('cancel')],
        destructiveButtonIndex: GIVE_UP,
        cancelButtonIndex: 1,
      },
      (choice) => {
        if (choice === GIVE_UP) navigation.goBack();
      },
    );
  }

  // A falsy result from the editor ends here, so the success message appears only after a save
  // that went through.
  function save() {
    if (!editor.save()) return;
    dispatch(addToast({ title: t('shortCut.editShortCutSuccess'), toastrType: 'SUCCESS' }));
  }

  // The header and the back key act on the edit as it stands at the press.
  const actions = useRef({ editor, goBack, save });
  // Without a dependency list this runs after each render, so the ref holds the functions that
  // belong to the latest state.
  useEffect(() => {
    actions.current = { editor, goBack, save };
  });
  // The buttons of the header change with each step: the second tap of a double one would take the next.
  const takeStep = useThrottle(runStep, DOUBLE_TAP_MS);
  const tint = theme.colors.typographyAndIcon.P2;
  // A layout effect sets the buttons before the screen is painted. Its dependencies are just what
  // the buttons show; what they do is read from actions.current at the press.
  useLayoutEffect(() => {
    // While editing, the left button gives up the edit and stays on the screen. The back key calls
    // goBack in either mode.
    navigation.setOptions({
      headerLeft: () => (
        <HeaderLeft
          iconSource={isEditing ? Images.icoCloseBar : Images.icoBack}
          tintColor={tint}
          onPress={() =>
            takeStep(() => (isEditing ? actions.current.editor.giveUp() : actions.current.goBack()))
          }
        />
      ),
      headerRight: () => (
        <ShortcutRightHeader
          activeTab={activeTab}
          isEditing={isEditing}
          handleEditPressed={() => takeStep(() => actions.current.editor.startEditing())}
          handleSavePressed={() => takeStep(() => actions.current.save())}
        />
      ),
    });
  }, [activeTab, isEditing, navigation, takeStep, tint]);
  useAndroidBackHandler(
    useCallback(() => {
      actions.current.goBack();
      // By the convention of BackHandler, true means that the press is dealt with, so the system
      // doesn't go back as well while the question is open.
      return true;
    }, []),
  );

  // Invalid shortcuts do nothing when tapped. For the others the click is recorded before leaving,
  // as a channel for DYNAMIC_MENU and as a service for every other type.
  function openShortcut(shortcut: ShortcutData, parent?: ShortcutData) {
    if (invalidShortcuts.some(({ id }) => id === shortcut.id)) return;
    const isChannel = shortcut.type === ShortcutDataTypeOptions.DYNAMIC_MENU;
    events.click(isChannel ? 'channel_page' : 'service_page', shortcut.title);
    leaveForShortcut(navigation, shortcut, (link) => dispatch(updateInternalDeepLink(link)), parent);
  }

  // Both lists get this as their header, and null leaves no gap when all shortcuts are valid.
  const alert =
    invalidShortcuts.length > 0 ? (
      <RemovedShortCutsAlert items={invalidShortcuts} onConfirmPress={editor.removeInvalid} />
    ) : null;

  return (
    <View style={style.screen}>
      {sections.length > 0 ? (
        <ShortCutCenterTabBar
          tabs={tabs}
          activeTab={activeTab}
          isEditing={isEditing}
          goToPage={(index) =>
            editor.goToTab(index === TAB_INDEX.MY_SHORT_CUT ? index : TAB_INDEX.ALL_SHORT_CUT)
          }
        />
      ) : (
        <View style={style.noTabs} />
      )}
      {activeTab === TAB_INDEX.ALL_SHORT_CUT ? (
        <ShortCutList
          customShortCutIDs={selection}
          headerComponent={alert}
          isEditing={isEditing}
          shortCutSections={sections}
          onClickEdit={editor.toggle}
          onClickShortCut={openShortcut}
          onExpandShortcut={(title) => events.click('expand', title)}
        />
      ) : (
        <MyShortCut
          backToAllShortCut={() => editor.goToTab(TAB_INDEX.ALL_SHORT_CUT)}
          customHeader={alert}
          customShortCutSet={selection}
          isEditing={isEditing}
          pinnedShortCuts={pinnedShortCuts}
          shortCuts={editor.shortCuts}
          onClickEdit={editor.toggle}
          onClickShortCut={openShortcut}
          onOrderChange={editor.reorder}
        />
      )}
      <ToastrBar />
    </View>
  );
}

/**
 * noTabs is as high as the tab bar, so the content below doesn't jump when the sections arrive.
 */
const createStyle = ({ theme: { colors } }: AppDesign) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background.L0 },
    noTabs: { height: Metrics.menuBarTabHeight },
  });
