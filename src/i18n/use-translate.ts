import { buildConfig } from '#/platform/build-config';
import { useAppSelector } from '#/state/hooks';
import { selectTextLanguage } from '#/state/selectors';
import { type TranslationResult, useTranslation } from './translation';

/**
 * Returns the texts of the current language. Re-renders the component when the language or the
 * texts change.
 */
export function useTranslate(): TranslationResult {
  const language = useAppSelector(selectTextLanguage);
  const table = useAppSelector((state) => state.global.translation);
  return useTranslation(buildConfig.API_SITE_ID, language, table);
}
