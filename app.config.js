// Plain JavaScript: Expo reads this file with the TypeScript compiler's JavaScript
// interface, which version 7 no longer has.

const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const version = '1.0.0';

/** Android 10 alone lets an app save to the common download folder only when it asks for the old way. */
const withDownloadFolder = (config) =>
  withAndroidManifest(config, (native) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
    application.$['android:requestLegacyExternalStorage'] = 'true';
    return native;
  });

// Settings of the build, from the environment or the file .env; .env.example tells what each is for.
const buildSettings = [
  'ENVIRONMENT',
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
].map((key) => [key, process.env[key] ?? '']);

const pictures = './src/resources/launch';
const cameraPermission = 'Take photos of your shelves, your store and yourself.';

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Trevalo',
  slug: 'trevalo',
  scheme: 'trevalo',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: `${pictures}/icon.png`,
  android: {
    package: 'com.trevalo.store',
    adaptiveIcon: {
      foregroundImage: `${pictures}/icon-foreground.png`,
      backgroundColor: '#005CBC',
    },
    blockedPermissions: [
      // Draws over other apps: only the developer tools do that, and their build asks by itself.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Counts steps. How the phone is held can be had without it.
      'android.permission.ACTIVITY_RECOGNITION',
    ],
  },
  ios: {
    bundleIdentifier: 'com.trevalo.store',
    supportsTablet: true,
    infoPlist: {
      // Films and games turn the screen; an app that turns to what is not in this list ends there.
      UISupportedInterfaceOrientations: [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationLandscapeLeft',
        'UIInterfaceOrientationLandscapeRight',
      ],
    },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-splash-screen', { image: `${pictures}/splash.png`, imageWidth: 160 }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-sensors', { motionPermission: false }],
    'expo-background-task',
    withDownloadFolder,
    [
      'expo-image-picker',
      {
        cameraPermission,
        photosPermission: 'Choose photos of your shelves, your store and yourself.',
        microphonePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission,
        microphonePermission: false,
        recordAudioAndroid: false,
        barcodeScannerEnabled: false,
      },
    ],
    ['expo-video', { supportsBackgroundPlayback: false, supportsPictureInPicture: false }],
  ],
  experiments: { reactCompiler: true },
  extra: { VERSION_NAME: version, ...Object.fromEntries(buildSettings) },
};
