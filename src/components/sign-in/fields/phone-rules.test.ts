import { CountrySiteId } from '#/constants';
import { createPhoneFieldRules, getPhoneNumberErrorMsg, getPhoneRules } from './phone-rules';

const names = [
  'phoneNumberNotStartWith9',
  'invalidPhoneNumberLength10',
  'invalidPhoneNumberLengthAndNotStartWith9',
  'phoneNumberInstructions',
  'phoneInvalid',
];
const messages = Object.fromEntries(names.map((name) => [name, name]));

test.each([
  ['9123456789', true],
  ['8123456789', 'phoneNumberNotStartWith9'],
  ['912345678', 'invalidPhoneNumberLength10'],
  ['812345678', 'invalidPhoneNumberLengthAndNotStartWith9'],
  ['912345678a', 'invalidPhoneNumberLengthAndNotStartWith9'],
  ['', true],
])('the number "%s" where all begin with 9: %s', (number, result) => {
  expect(getPhoneNumberErrorMsg(number, messages)).toBe(result);
});

test('each country has one kind of rule', () => {
  const { NewZealand, Russia, Thailand } = CountrySiteId;
  const rulesOf = (site: number) => createPhoneFieldRules(getPhoneRules(site), messages);
  expect(rulesOf(Russia)).toHaveProperty('validate');
  expect(rulesOf(Thailand)).toMatchObject({ pattern: { message: 'phoneNumberInstructions' } });
  expect(rulesOf(NewZealand)).toMatchObject({ maxLength: { value: 11, message: 'phoneInvalid' } });
});
