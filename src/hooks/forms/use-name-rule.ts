import { useTranslate } from '#/i18n/use-translate';
import { useFeatureFlagHook } from '../api/use-feature-flags';
import { charactersNotAllowedValidation } from './validation';

/** Returns the validation rule for people's names, since some servers reject certain characters. */
export function useNameRule() {
  const { translateTo } = useTranslate();
  const { Config_CharactersNotAllowed } = useFeatureFlagHook();
  const message = translateTo('error.characters_not_allowed');
  return (name: string) =>
    charactersNotAllowedValidation(name, Config_CharactersNotAllowed, message);
}
