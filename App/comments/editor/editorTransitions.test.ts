/*
 * Checks the editor's transitions and its button as plain functions, without a store or a rendered
 * panel. The first table applies one event to a state and looks at the merged result; the second
 * maps a state to the button it offers. Both share the same sample comment, whose `content` is
 * what an edit is measured against.
 */
import type { CommentRecord } from '../commentTypes';
import { EditorMode, type EditorState, getEditorButton } from './editorState';
import { type EditorEvent, editorTransitions } from './editorTransitions';

/**
 * The cast lets two fields stand for a whole record: `content` is read by the transitions, and
 * `id` merely completes it.
 */
const comment = { id: 7, content: '原文' } as CommentRecord;
const { Comment, Edit, Idle, Reply, Report } = EditorMode;
/**
 * Counts as unsaved because the text differs from `content` and nothing is being sent.
 */
const unsaved = { mode: Edit, comment, text: '改過' };

/**
 * Lays the change over the state. A transition that returns undefined adds nothing to the spread,
 * so the state comes out as it was. The cast is needed because the rows carry details of unknown
 * type.
 */
const after = (state: EditorState, event: EditorEvent, ...details: unknown[]) => {
  const transition = editorTransitions[event] as (...args: unknown[]) => EditorState | undefined;
  return { ...state, ...transition(state, ...details) };
};

// Each row holds a name, the state before, the event with its details, and the fields expected
// afterwards. An expected value equal to the one before shows that the event left it alone, as
// with the stickers that wait for an empty input.
test.each<[string, EditorState, [EditorEvent, ...unknown[]], EditorState]>([
  ['the first letter begins a comment', { mode: Idle }, ['textHandedUp', '一'], { mode: Comment }],
  ['an emptied comment is none', { mode: Comment, text: '一' }, ['textHandedUp', ''], { mode: Idle }],
  ['an emptied answer stays one', { mode: Reply, text: '一' }, ['textHandedUp', ''], { mode: Reply }],
  [
    'an idle input leaves the stickers open',
    { stickerMode: true },
    ['textHandedUp', ''],
    { stickerMode: true },
  ],
  [
    'stickers wait for an empty input',
    { stickerMode: false, text: '一' },
    ['stickersWanted'],
    { stickerMode: false },
  ],
  ['the input closes the stickers', { stickerMode: true }, ['inputFocused'], { stickerMode: false }],
  [
    'a cancelled answer keeps its text',
    { mode: Reply, text: '一' },
    ['cancelled'],
    { mode: Comment, text: '一' },
  ],
  [
    'a cancelled report drops its text',
    { mode: Report, text: '一' },
    ['cancelled'],
    { mode: Idle, text: '' },
  ],
  ['an unsaved edit asks first', unsaved, ['cancelled'], { ...unsaved, showEditSheet: 'keepInPanel' }],
  ['closing asks too', unsaved, ['closeWanted'], { ...unsaved, showEditSheet: 'closePanel' }],
  ['so do answers to others', unsaved, ['replyWanted'], { ...unsaved, showEditSheet: 'keepInPanel' }],
  ['and options', unsaved, ['optionsWanted'], { ...unsaved, showEditSheet: 'keepInPanel' }],
  ['an unchanged edit ends there', { ...unsaved, text: '原文' }, ['optionsWanted'], { mode: Idle, text: '' }],
  ['closing clears the rest', { mode: Reply, text: '一' }, ['closeWanted'], { mode: Idle, text: '' }],
  [
    'but not what is being sent',
    { sending: true, mode: Comment, text: '一' },
    ['closeWanted'],
    { text: '一' },
  ],
  [
    'text that could not be sent stays',
    { isUnsent: true, mode: Comment, text: '一' },
    ['closeWanted'],
    { mode: Comment, text: '一' },
  ],
  [
    'it becomes an answer when the panel opens for one',
    { mode: Comment, text: '一' },
    ['openedToWrite', comment],
    { mode: Reply, comment, text: '一' },
  ],
  [
    'what failed meanwhile is there again',
    { mode: Comment, text: '一' },
    ['openedToWrite'],
    { mode: Comment, text: '一' },
  ],
  [
    'nothing takes over during sending',
    { sending: true, mode: Comment, text: '一' },
    ['editBegun', comment],
    { text: '一' },
  ],
  [
    'an edit begins with the text',
    { mode: Idle },
    ['editBegun', comment],
    { mode: Edit, comment, text: '原文' },
  ],
  [
    'a report begins with what was typed',
    { text: '一' },
    ['reportBegun', comment, { id: 1 }],
    { mode: Report, text: '一' },
  ],
])('%s', (_name, state, [event, ...details], expected) => {
  // Compares the listed fields alone, so a row says nothing about others that changed, such as
  // `lastAction`.
  expect(after(state, event, ...details)).toMatchObject(expected);
});

// Spaces around the text don't make an edit: ' 原文 ' trims to the comment's own '原文', and the
// button stays disabled. A report is the exception that can be sent empty.
test.each<[EditorState, string, boolean]>([
  [{}, 'sticker', true],
  [{ stickerMode: true }, 'keyboard', true],
  [{ text: ' ', mode: Comment }, 'send', false],
  [{ text: '一', mode: Comment }, 'send', true],
  [{ text: '一', mode: Comment, sending: true }, 'send', false],
  [{ text: ' 原文 ', mode: Edit, comment }, 'send', false],
  [{ text: '', mode: Report }, 'send', true],
])('%j offers the button "%s"', (state, button, isEnabled) => {
  // Unlike the table above, this demands the exact result, both button and `isEnabled`.
  expect(getEditorButton(state)).toEqual({ button, isEnabled });
});
