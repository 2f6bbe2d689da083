import Constants from 'expo-constants';

/**
 * Names of the build settings. They are described in `.env.example` and passed on by
 * `app.config.js`.
 */
export const buildConfigKeys = [
  'ENVIRONMENT',
  'VERSION_NAME',
  'API_SITE_ID',
  'API_DEFAULT_LANGUAGE_CODE',
  'API_URL',
  'API_URL_V2',
  'API_URL_BFF',
  'API_KEY',
  'GLOBAL_API_KEY_PROD',
  'GLOBAL_API_KEY_NON_PROD',
  'FEATURE_JSON_URL',
  'GROWTH_BOOK_HOST',
  'GROWTH_BOOK_CLIENT_KEY',
  'OKTA_CLIENT_ID',
  'OKTA_REDIRECT_URI',
  'OKTA_DISCOVERY_URI',
  'GPG_HOST',
  'SURVEY_COMPLETED_URL',
  'CONSENT_MANAGER_URL',
  'CUSTOMER_SUPPORT_URL',
  'CUSTOMER_SUPPORT_APPLICATION_ID',
  'CUSTOMER_SERVICE_DEFAULT_PAGE_SIZE',
  'TESSARO_URLS',
  'TESSARO_ENV',
  'TESSARO_KEY',
  'TESSARO_VERSION',
  'TESSARO_APP_NAME',
  'TESSARO_SIGNING_KEY',
  'APPD_KEY',
  'APPD_URL',
  'AIRSHIP_APP_KEY',
  'AIRSHIP_SECRET_KEY',
] as const;

export type BuildConfigKey = (typeof buildConfigKeys)[number];

/** Every value is a string; missing ones are empty. */
export type BuildConfig = Record<BuildConfigKey, string>;

const requiredKeys: BuildConfigKey[] = [
  'API_SITE_ID',
  'API_URL',
  'API_URL_BFF',
  'GROWTH_BOOK_HOST',
  'GROWTH_BOOK_CLIENT_KEY',
  'OKTA_CLIENT_ID',
  'OKTA_REDIRECT_URI',
  'OKTA_DISCOVERY_URI',
];

/**
 * Reads the settings that the web server has written into the page, so that one web build runs on
 * any port and for any country. On phones they are part of the build.
 */
function readPageSettings(): Partial<Record<string, unknown>> | undefined {
  const text =
    typeof document === 'undefined'
      ? undefined
      : document.getElementById('build-config')?.textContent;
  return text ? JSON.parse(text) : undefined;
}

export function completeBuildConfig(settings: Partial<Record<string, unknown>>): BuildConfig {
  const entries = buildConfigKeys.map((key) => [key, String(settings[key] ?? '')]);
  return Object.fromEntries(entries);
}

/**
 * Returns the error message for a build that lacks required settings; empty if there are none
 * missing.
 */
export function describeMissingSettings(config: BuildConfig): string {
  const missing = requiredKeys.filter((key) => !config[key]);
  if (missing.length === 0) return '';
  return `This build lacks the settings ${missing.join(', ')}. Copy .env.example to .env, fill them in and build again.`;
}

export const buildConfig: BuildConfig = completeBuildConfig({
  ...Constants.expoConfig?.extra,
  ...readPageSettings(),
});
