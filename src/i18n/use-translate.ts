import { useSelector } from 'react-redux';
import { buildConfig } from '#/platform/build-config';
import type { RootState } from '#/state/root-state';
import { type TranslationResult, useTranslation } from './translation';

/** The texts of the current language. Draws its component again when language or texts change. */
export function useTranslate(): TranslationResult {
  const language = useSelector((state: RootState) => state.global.currentLanguage);
  const table = useSelector((state: RootState) => state.global.translation);
  return useTranslation(buildConfig.API_SITE_ID, language, table);
}
