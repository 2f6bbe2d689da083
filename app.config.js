// Plain JavaScript: Expo reads this file with the TypeScript compiler's JavaScript
// interface, which version 7 no longer has.

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Trevalo',
  slug: 'trevalo',
  scheme: 'trevalo',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  android: { package: 'com.trevalo.store' },
  ios: { bundleIdentifier: 'com.trevalo.store', supportsTablet: true },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};
