/*
 * Holds one visit of the shortcut editor: the tab in front and an edit, which is null while
 * nothing is being edited. Toggling and reordering touch only the edit, and saving writes it to
 * the store. A save on the tab of all shortcuts stores the choice and moves to the reader's own
 * tab, with the edit still open if anything is chosen. A save there stores the order and ends the
 * edit.
 */
import isEqual from 'lodash/isEqual';
import uniqBy from 'lodash/uniqBy';
import { useEffect, useRef, useState } from 'react';
import { getIdAryByShortCuts, getShortCutById } from '../../home/shortcut/shortcutLists';
import {
  allShortcutsSelector,
  excludedInvalidShortcutSelector,
  filteredInvalidShortcutsSelector,
  homeShortcutBarSelector,
  isShortcutFirstEditSelector,
  MODE_STATE,
  TAB_INDEX,
  userEnteredShortcutScreenSelector,
} from '../../home/shortcut/shortcutSelectors';
import {
  type ShortcutData,
  updateUserShortcutList,
  userhadEnteredShortcutScreen,
} from '../../home/shortcut/shortcutState';
import { useAppDispatch, useAppSelector, useAppStore } from '../../shell/store/hooks';
import { createEditorEvents } from './shortcutEvents';

type TabIndex = (typeof TAB_INDEX)[keyof typeof TAB_INDEX];

/** What the reader has changed and not saved yet. */
interface Edit {
  /** In the order of choosing. */
  selection: ReadonlySet<string>;
  /** None while there is no home list yet. */
  workingList: readonly ShortcutData[] | null;
  /** The reader's own tab has come to the front since the edit began. */
  redirectedEdit: boolean;
}

/**
 * One shared set, so that the selection keeps its identity from render to render while nothing is
 * edited.
 */
const NO_SELECTION: ReadonlySet<string> = new Set();

const startEdit = (home: readonly ShortcutData[] | null): Edit => ({
  selection: new Set(getIdAryByShortCuts(home ?? [])),
  workingList: home,
  redirectedEdit: false,
});

const editButtonOf = (tab: TabIndex) => (tab === TAB_INDEX.MY_SHORT_CUT ? 'edit_my' : 'edit_all');

/** The state of one visit of the shortcut editor and all that changes it. */
export function useShortcutEditor(startsEditing: boolean) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const home = useAppSelector(homeShortcutBarSelector);
  // The state initialiser runs once, so the mode stays the same for the whole visit even when the
  // store changes.
  const [events] = useState(() =>
    createEditorEvents(
      isShortcutFirstEditSelector(getState()) ? MODE_STATE.FIRST_TIME : MODE_STATE.SELF_EDIT,
    ),
  );
  const [activeTab, setActiveTab] = useState<TabIndex>(TAB_INDEX.ALL_SHORT_CUT);
  const [edit, setEdit] = useState(() => (startsEditing ? startEdit(home) : null));
  // Setting state during render makes React render again at once, and the filled working list
  // makes this condition false the second time. Home ids go first: a and b from home with c chosen
  // earlier give a, b, c.
  if (home && edit && !edit.workingList) {
    // The edit began before the home list was there.
    const selection = new Set([...getIdAryByShortCuts(home), ...edit.selection]);
    setEdit({ ...edit, selection, workingList: home });
  }

  const startedEditing = useRef(startsEditing);
  useEffect(() => {
    if (!userEnteredShortcutScreenSelector(getState())) dispatch(userhadEnteredShortcutScreen());
    events.land();
    if (startedEditing.current) events.click(editButtonOf(TAB_INDEX.ALL_SHORT_CUT));
  }, [dispatch, events, getState]);

  // Of several entries with one id the first stays. A null list is stored as null.
  const store = (list: readonly ShortcutData[] | null) => {
    const saved = list && uniqBy(list, 'id');
    dispatch(updateUserShortcutList(saved));
    return saved;
  };

  function goToTab(tab: TabIndex) {
    if (tab === activeTab) return;
    setActiveTab(tab);
    if (!edit) return;
    events.click(editButtonOf(tab));
    // The updater works on the edit queued last. After saveChoice that is the one it has just set,
    // and if that is null it stays null.
    if (tab === TAB_INDEX.MY_SHORT_CUT) setEdit((current) => current && { ...current, redirectedEdit: true });
  }

  function toggle(id: string) {
    // Each toggle builds on the one before, even within one batch. The set is copied because React
    // compares state by identity.
    setEdit((current) => {
      if (!current) return null;
      const selection = new Set(current.selection);
      // delete gives true only if the id was chosen. An id that is taken out and chosen again
      // moves to the end.
      if (!selection.delete(id)) selection.add(id);
      return { ...current, selection };
    });
  }

  /** Stores the choice; the reader's own tab follows, to put it in order. */
  function saveChoice({ selection, workingList, redirectedEdit }: Edit) {
    // With no home list and no choice there is nothing to store. With a list, an empty choice
    // counts and is stored as an empty list.
    const isChoice = workingList !== null || selection.size > 0;
    if (isChoice) {
      const state = getState();
      const list = uniqBy(
        getShortCutById(selection, allShortcutsSelector(state), excludedInvalidShortcutSelector(state)),
        'id',
      );
      events.save({ list, previous: home ?? [], selection, redirectedEdit, reordered: null });
      store(list);
      setEdit(selection.size > 0 ? { selection, workingList: list, redirectedEdit } : null);
    } else {
      setEdit(null);
    }
    goToTab(TAB_INDEX.MY_SHORT_CUT);
  }

  /** Tells whether there was a list to store. */
  function saveOrder({ selection, workingList, redirectedEdit }: Edit): boolean {
    if (workingList) {
      // The working list gives the order and the selection decides who stays: a, kept, b, c
      // without b becomes a, kept, c.
      const list = workingList.filter(({ id }) => selection.has(id));
      // Compared before the unchosen are dropped, so taking a shortcut out does not by itself
      // count as reordering.
      const reordered = !isEqual(getIdAryByShortCuts(workingList), getIdAryByShortCuts(home ?? []));
      events.save({ list, previous: home ?? [], selection, redirectedEdit, reordered });
      store(list);
    }
    setEdit(null);
    return workingList !== null;
  }

  return {
    events,
    activeTab,
    isEditing: edit !== null,
    hasWorkingList: Boolean(edit?.workingList),
    selection: edit?.selection ?? NO_SELECTION,
    shortCuts: edit?.workingList ?? home ?? [],
    goToTab,
    toggle,
    startEditing: () => {
      setEdit(startEdit(home));
      events.click(editButtonOf(activeTab));
    },
    /** Gives true once the reader's order is stored. */
    save: (): boolean => {
      if (!edit) return false;
      if (activeTab === TAB_INDEX.MY_SHORT_CUT) return saveOrder(edit);
      saveChoice(edit);
      // False here as well, because the order is still to be settled on the other tab.
      return false;
    },
    giveUp: () => {
      if (edit) events.exit(edit.redirectedEdit);
      setEdit(null);
    },
    reorder: (workingList: ShortcutData[]) => setEdit((current) => current && { ...current, workingList }),
    /** Takes the shortcuts out whose channel or service is gone. */
    removeInvalid: () => {
      const gone = new Set(getIdAryByShortCuts(filteredInvalidShortcutsSelector(getState())));
      const list = (edit?.workingList ?? home)?.filter(({ id }) => !gone.has(id)) ?? null;
      // The open edit must lose them too, or saveOrder would store them again. Their ids may stay
      // in the selection, since saveOrder takes only what the working list holds.
      if (edit?.workingList) setEdit({ ...edit, workingList: list });
      store(list);
      events.click('acknowledge_removal');
    },
  };
}
