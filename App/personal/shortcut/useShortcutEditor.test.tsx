/*
 * Runs the editor hook against a store built from the app's root reducer and checks which ids end
 * up in the stored user list. openEditor fills the store before it renders the hook, because an
 * edit starts from the home list of the first render. The tests then drive the hook through run
 * and read the outcome through stored.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import {
  type ShortcutData,
  updateDefaultShortcutList,
  updateServiceList,
  updateUserShortcutList,
} from '../../home/shortcut/shortcutState';
import { rootReducer } from '../../shell/store/rootReducer';
import { useShortcutEditor } from './useShortcutEditor';

const service = (id: string, linkId = id): ShortcutData => ({
  id,
  title: id,
  imagePath: '',
  actionLink: '',
  sourceData: { linkAction: 'SERVICES', linkId },
  type: 'SERVICES',
});
const [a, b, c] = ['a', 'b', 'c'].map((id) => service(id));
/**
 * It is missing from the service list that openEditor dispatches, which is what makes it invalid.
 */
const gone = service('gone');
/** Gone as well, but the configuration lets it stay. */
const kept = service('kept', '1406');

function openEditor(userList: ShortcutData[] | null) {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  store.dispatch(updateServiceList([a, b, c]));
  if (userList) store.dispatch(updateUserShortcutList(userList));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useShortcutEditor(true), { wrapper });
  return {
    store,
    stored: () => store.getState().shortcut.userList?.map(({ id }) => id) ?? null,
    // The editor is read afresh for each run, so a step sees the state that the step before left.
    // Calls that depend on each other's result belong in separate runs.
    run: (action: (editor: ReturnType<typeof useShortcutEditor>) => void) =>
      act(() => action(result.current)),
    editor: () => result.current,
  };
}

it('stores the choice first and its order then, each shortcut once', () => {
  const { editor, run, stored } = openEditor([kept, b, gone, b]);
  // The selection starts as kept, b, gone, since a set drops the second b. Then c and a are
  // appended in the order of toggling, and the save leaves gone out.
  run(({ toggle }) => toggle('c'));
  run(({ toggle }) => toggle('a'));
  run(({ save }) => save());
  expect(stored()).toEqual(['kept', 'b', 'c', 'a']);
  run(({ reorder }) => reorder([a, kept, b, c]));
  // The first save has moved to the reader's own tab, so the next one stores the order. It keeps
  // the places from reorder and leaves out b, which is no longer chosen.
  run(({ toggle }) => toggle('b'));
  run(({ save }) => expect(save()).toBe(true));
  expect(stored()).toEqual(['a', 'kept', 'c']);
  expect(editor().isEditing).toBe(false);
});

it('takes what is gone out of the edit too', () => {
  const { run, stored } = openEditor([a, gone]);
  run(({ goToTab }) => goToTab(1));
  run(({ removeInvalid }) => removeInvalid());
  expect(stored()).toEqual(['a']);
  // This second save would write the removed shortcut back if it had been taken out of the store
  // alone.
  run(({ save }) => save());
  expect(stored()).toEqual(['a']);
});

it.each([0, 1] as const)('stores nothing on tab %i while there is no list to edit yet', (tab) => {
  const { run, stored } = openEditor(null);
  run(({ goToTab }) => goToTab(tab));
  run(({ save }) => expect(save()).toBe(false));
  expect(stored()).toBeNull();
});

it('edits the list that comes after the edit began, with what the reader has chosen since', () => {
  const { run, store, stored } = openEditor(null);
  run(({ toggle }) => toggle('c'));
  act(() => {
    store.dispatch(updateDefaultShortcutList([a, b]));
  });
  run(({ save }) => save());
  expect(stored()).toEqual(['a', 'b', 'c']);
});

it('keeps the services of the list while the service entries have not come', () => {
  const { editor, run, store, stored } = openEditor([a, b]);
  act(() => {
    store.dispatch(updateServiceList([]));
  });
  run(({ removeInvalid }) => removeInvalid());
  run(({ save }) => save());
  expect(stored()).toEqual(['a', 'b']);
  expect(editor().shortCuts).toEqual([a, b]);
});
