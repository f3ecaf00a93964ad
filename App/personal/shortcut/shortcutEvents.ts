/*
 * Turns the steps of a visit to the shortcut editor into analytics events of the shortcut
 * category. The mode is fixed when the reporter is created and goes out with each event, so
 * callers pass only what differs from step to step.
 */
import { EVT_ACTION, EVT_CATEGORY } from '../../analytics/events';
import { Tracker } from '../../analytics/Tracker';
import { getShortCutTitles } from '../../home/shortcut/shortcutLists';
import type { MODE_STATE } from '../../home/shortcut/shortcutSelectors';
import type { ShortcutData } from '../../home/shortcut/shortcutState';

export type EditorMode = (typeof MODE_STATE)[keyof typeof MODE_STATE];

interface SavedEdit {
  list: readonly ShortcutData[];
  /** The home list before. */
  previous: readonly ShortcutData[];
  selection: ReadonlySet<string>;
  redirectedEdit: boolean;
  reordered: boolean | null;
}

/** What analytics hear of one visit of the editor. */
export function createEditorEvents(mode: EditorMode) {
  const track = (action: string, payload?: object) =>
    Tracker.trackEvent(EVT_CATEGORY.SHORTCUT, action, { mode, ...payload });
  return {
    land: () => track(EVT_ACTION.SHORTCUT_LANDING),
    // Spreading false adds nothing, so the key button_id is absent, not undefined, when no id is
    // given.
    click: (button: string, button_id?: string) =>
      track(EVT_ACTION.CLICK, { button, ...(button_id !== undefined && { button_id }) }),
    exit: (redirectedEdit: boolean) => track(EVT_ACTION.SHORTCUT_EXIT, { redirectedEdit }),
    save: ({ list, previous, selection, redirectedEdit, reordered }: SavedEdit) => {
      const saved = getShortCutTitles(list);
      // With a, b and c in the home list before and only a and c still chosen, b alone is reported
      // as removed.
      const removed = getShortCutTitles(previous.filter(({ id }) => !selection.has(id)));
      track(EVT_ACTION.SHORTCUT_EDIT_SUCCEED, {
        channel_list: saved.channels,
        service_list: saved.services,
        removed_channel_list: removed.channels,
        removed_service_list: removed.services,
        redirectedEdit,
        reordered,
      });
    },
  };
}
