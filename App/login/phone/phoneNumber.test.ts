/*
 * Checks the length rules for phone numbers in two tables of cases. The first runs the rule for
 * going on and the rule for sending side by side, since they can disagree; the second covers the
 * rule of the phone modal.
 */
import buildConfig from 'react-native-config';
import { isPhoneValid } from '../phoneModal/phoneRules';
import { canContinueWith, isValidNumber } from './phoneNumber';

const NINE = '123456789';

// The country code 123456 shows the difference both ways: six digits are too many to go on, yet
// isValidNumber doesn't look at that length and accepts it.
it.each([
  ['staging', '852', '1234567', true, false],
  ['staging', '852', '12345678', true, true],
  ['staging', '852', NINE, true, false],
  ['staging', '886', NINE, true, true],
  ['staging', '888', '123', true, false],
  ['production', '888', '123', false, false],
  ['staging', '', '12345678', false, false],
  ['staging', '123456', '12345678', false, true],
])(
  'on %s, +%s %s may go on: %s, and is sent: %s',
  (ENV, countryCode, nationalNumber, canContinue, isValid) => {
    // The config object is shared between cases and not restored, so each case has to set ENV
    // itself.
    Object.assign(buildConfig, { ENV });
    expect(canContinueWith({ countryCode, nationalNumber })).toBe(canContinue);
    expect(isValidNumber({ countryCode, nationalNumber })).toBe(isValid);
  },
);

it.each([
  ['production', '852', '1234567', false],
  ['production', '852', '12345678', true],
  ['staging', '852', '1', true],
  ['staging', '852', '', false],
  ['staging', '852', NINE, false],
  ['staging', '888', '1'.repeat(17), true],
  ['staging', '888', '1'.repeat(18), false],
])('a number to verify on %s: +%s %s is valid: %s', (ENV, countryCode, number, expected) => {
  Object.assign(buildConfig, { ENV });
  expect(isPhoneValid(countryCode, number)).toBe(expected);
});
