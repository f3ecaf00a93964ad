/*
 * Pins the nickname limits at their exact edges, and the path from a failed reply to a code and
 * its text.
 */
import { errorCodeToErrorMessage, getErrorCode } from './memberErrorCodes';
import { isNicknameValid } from './memberRules';

// A Chinese character counts as two bytes: 16 make 32 and pass, 17 make 34 and fail. The last
// nickname breaks both rules, and the space is reported.
test.each([
  ['a'.repeat(32), undefined],
  ['a'.repeat(33), 'nicknameExcessMaxLength'],
  ['名'.repeat(16), undefined],
  ['名'.repeat(17), 'nicknameExcessMaxLength'],
  [` ${'a'.repeat(40)}`, 'nicknameContainsSpaceEnds'],
])('nickname "%s": %s', (nickname, error) => {
  expect(isNicknameValid(nickname)).toBe(error);
});

test('error codes have their texts, by login method where it matters', () => {
  expect(getErrorCode({ data: { errors: [40013, 1] } })).toBe(40013);
  expect(getErrorCode({ data: { errors: [] } })).toBe(0);
  expect(getErrorCode(undefined)).toBe(0);
  const retry = errorCodeToErrorMessage(0);
  const texts = [
    errorCodeToErrorMessage(30003, 'phone'),
    errorCodeToErrorMessage(30003),
    errorCodeToErrorMessage(1000),
    retry,
  ];
  // Four distinct texts prove that no key fell back to the retry text.
  expect(new Set(texts).size).toBe(4);
  expect(errorCodeToErrorMessage('30003' as unknown as number)).toBe(retry);
});
