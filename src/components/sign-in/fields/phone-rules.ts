import {
  type CountryName,
  getCountryName,
  isPhoneNumberStartWith0andLength10,
  isPhoneNumberStartWith9andLength10,
  type SiteId,
  validPhoneNumberErr,
} from '#/constants';
import { onlyNumberRegex, phoneNumberRegex } from '#/hooks/forms/validation';
import type { TranslationResult } from '#/i18n/translation';

/**
 * Minimum and maximum number of digits in a phone number, including the leading zero that some
 * users type.
 */
const lengths: Record<CountryName, readonly [number, number]> = {
  Argentina: [10, 11],
  Brazil: [10, 11],
  Chile: [9, 10],
  Colombia: [10, 10],
  DominicanRepublic: [10, 10],
  Ecuador: [9, 10],
  Egypt: [10, 11],
  Mexico: [10, 10],
  MexicoWholesaler: [10, 10],
  NewZealand: [8, 11],
  Peru: [9, 10],
  Poland: [9, 10],
  Portugal: [9, 10],
  Romania: [10, 10],
  Russia: [10, 10],
  SaudiArabia: [9, 10],
  Spain: [9, 10],
  Thailand: [9, 10],
  Turkey: [10, 11],
};

/**
 * Countries where all numbers start with the same digit. With `zeroWithInstructions` the rule is
 * visible before the user types.
 */
const beginnings: Partial<Record<CountryName, 'nine' | 'zero' | 'zeroWithInstructions'>> = {
  Russia: 'nine',
  Romania: 'zero',
  Thailand: 'zeroWithInstructions',
};

export interface PhoneRules {
  /** Minimum number of digits. */
  phoneNumberLength: number;
  phoneNumberMaxLength: number;
  isPhoneNumberStartWith9AndLength10Digit: boolean;
  isPhoneNumberStartWith0AndLength10Digit: boolean;
  /** Numbers start with 0, which the field says before the user types. */
  isEndingWithOnePhonePattern: boolean;
}

export function getPhoneRules(siteId: SiteId): PhoneRules {
  const country = getCountryName(siteId) ?? 'NewZealand';
  const [phoneNumberLength, phoneNumberMaxLength] = lengths[country];
  const beginning = beginnings[country];
  return {
    phoneNumberLength,
    phoneNumberMaxLength,
    isPhoneNumberStartWith9AndLength10Digit: beginning === 'nine',
    isPhoneNumberStartWith0AndLength10Digit: beginning === 'zero',
    isEndingWithOnePhonePattern: beginning === 'zeroWithInstructions',
  };
}

export type PhoneMessages = Partial<TranslationResult['ValidationTranslation']>;
type MessageName = keyof PhoneMessages;

function createCheck(
  check: (number?: string) => { error?: string },
  messageNames: Partial<Record<string, MessageName>>,
  bothWrong: MessageName,
) {
  return (number: string, messages: PhoneMessages): true | string => {
    const { error } = check(number);
    return error ? (messages[messageNames[error] ?? bothWrong] ?? '') : true;
  };
}

const wrongLength = {
  [validPhoneNumberErr.numberLenghtIsNot10Err]: 'invalidPhoneNumberLength10',
} as const;

/** Returns true, or the error message for a number that must have ten digits and start with 9. */
export const getPhoneNumberErrorMsg = createCheck(
  isPhoneNumberStartWith9andLength10,
  { ...wrongLength, [validPhoneNumberErr.numberNotStartWith9Err]: 'phoneNumberNotStartWith9' },
  'invalidPhoneNumberLengthAndNotStartWith9',
);

/** Returns true, or the error message for a number that must start with 0. */
export const getStartWith0PhoneNumberErrorMsg = createCheck(
  isPhoneNumberStartWith0andLength10,
  { ...wrongLength, [validPhoneNumberErr.numberNotStartWith0Err]: 'phoneNumberNotStartWith0' },
  'invalidPhoneNumberLengthAndNotStartWith0',
);

export function createPhoneFieldRules(rules: PhoneRules, messages: PhoneMessages) {
  if (rules.isPhoneNumberStartWith9AndLength10Digit) {
    return {
      required: { value: true, message: messages.phoneRequired ?? '' },
      validate: (value: string) => getPhoneNumberErrorMsg(value, messages),
    };
  }
  if (rules.isPhoneNumberStartWith0AndLength10Digit) {
    return {
      required: messages.phoneRequired,
      validate: (value: string) => getStartWith0PhoneNumberErrorMsg(value, messages),
    };
  }
  if (rules.isEndingWithOnePhonePattern) {
    return {
      required: messages.phoneRequired,
      pattern: { value: phoneNumberRegex, message: messages.phoneNumberInstructions ?? '' },
      validate: ({ length }: string) =>
        (length >= rules.phoneNumberLength && length <= rules.phoneNumberMaxLength) ||
        messages.phoneInvalid,
    };
  }
  const message = messages.phoneInvalid ?? '';
  return {
    required: messages.fieldRequired,
    pattern: { value: onlyNumberRegex, message },
    minLength: { value: rules.phoneNumberLength, message },
    maxLength: { value: rules.phoneNumberMaxLength, message },
  };
}
