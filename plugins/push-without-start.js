const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Otherwise each notification would start the app's JavaScript in the background, which none needs.
 */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults),
      'com.urbanairship.reactnative.ALLOW_HEADLESS_JS_TASK_BEFORE_MODULE',
      'false',
    );
    return native;
  });
