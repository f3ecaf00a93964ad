/*
 * Checks the helpers behind the profile screen: birth month text, answer labels, the rows shown
 * and the choice of a photo. The first three are pure functions, tested on tables of input and
 * output. The photo tests replace the picker and the permission prompt, then follow `selectAvatar`
 * through the path where the permission is missing at first.
 */
import { pickImage } from '../../../platform/imagePicker';
import { handleNoPermission, isGranted } from '../../design/permission/handleNoPermission';
import { formatBirthMonth } from './birthMonth';
import { findSectionedMappedLabelByValue } from './optionLabels';
import { CHILD_UNDER_18_MAPPING, DISTRICTS_MAPPING } from './optionTables';
import { getProfileSections } from './profileSections';
import { selectAvatar } from './selectAvatar';

// Jest hoists these mocks above the imports, so `selectAvatar` already receives them when it
// loads.
jest.mock('../../../platform/imagePicker', () => ({ pickImage: jest.fn() }));
// The real permission checks stay, but `checkPermission` answers 'denied', which sends each run to
// the prompt. The fake prompt calls its callback at once, and `isGranted` then decides the
// outcome.
jest.mock('../../design/permission/handleNoPermission', () => ({
  ...jest.requireActual('../../design/permission/permissionChecks'),
  PERMISSION_TYPES: { PHOTO: 'photo' },
  checkPermission: jest.fn(async () => 'denied'),
  handleNoPermission: jest.fn(({ callbackAfterPrompt }) => callbackAfterPrompt()),
  isGranted: jest.fn(),
}));

// Hyphen and day are optional: '19941231' loses its day and gives '1994/12'. '1990-13' fails
// because months end at 12.
test.each([
  ['1990-05', '1990/05'],
  ['199412', '1994/12'],
  ['19941231', '1994/12'],
  ['1990-13', ''],
  ['unknown', ''],
  [undefined, ''],
])('shows the birth month %s as %s', (stored, shown) => {
  expect(formatBirthMonth(stored)).toBe(shown);
});

// `undefined` finds the row without a value, while 'atlantis' finds no row and gets the fallback.
test.each([
  [CHILD_UNDER_18_MAPPING, false, '否'],
  [CHILD_UNDER_18_MAPPING, undefined, '暫不提供'],
  [DISTRICTS_MAPPING, 'north', '北區'],
  [DISTRICTS_MAPPING, 'atlantis', '未填寫'],
])('labels an answer', (table, value, label) => {
  expect(findSectionedMappedLabelByValue(table, value)).toBe(label);
});

test('asks residents of Hong Kong alone for their district', () => {
  const fields = (residence: string) =>
    getProfileSections({ residence, district: 'north' }, true).flatMap(({ data }) => data);
  expect(fields('hong_kong')).toContain('district');
  expect(fields('macau')).not.toContain('district');
  expect(getProfileSections({}, false)).toHaveLength(3);
  expect(getProfileSections(undefined, true)).toEqual([]);
});

describe('choosing a photo', () => {
  const callback = jest.fn();
  const [onCancel, onFail] = [jest.fn(), jest.fn()];
  const select = () => selectAvatar({ callback, requester: 'test', required: true, onCancel, onFail });
  // Clears the recorded calls but keeps the implementations, so the permission still starts as
  // 'denied'.
  beforeEach(() => jest.clearAllMocks());

  it('needs the permission', async () => {
    jest.mocked(isGranted).mockResolvedValue(false);
    await select();
    // `selectAvatar` doesn't wait for the prompt's callback, which may still be running when
    // `select` resolves.
    await Promise.resolve();
    expect(handleNoPermission).toHaveBeenCalledTimes(1);
    expect(pickImage).not.toHaveBeenCalled();
    expect(callback).toHaveBeenCalledWith(null);
  });

  it.each([
    ['User cancelled image selection', onCancel, onFail],
    ['Cannot find image data', onFail, onCancel],
  ])('tells a cancel from a failure: %s', async (message, told, untold) => {
    jest.mocked(isGranted).mockResolvedValue(true);
    jest.mocked(pickImage).mockRejectedValue(new Error(message));
    await select();
    // Lets the pending promise steps finish, so that the rejection has reached `onCancel` or
    // `onFail` and then `callback`.
    await new Promise(process.nextTick);
    expect(told).toHaveBeenCalledTimes(1);
    expect(untold).not.toHaveBeenCalled();
    expect(callback).toHaveBeenCalledWith(null);
  });
});
