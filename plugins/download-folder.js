const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * On Android 10, an app can only save to the shared Downloads folder with legacy external storage.
 */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
    application.$['android:requestLegacyExternalStorage'] = 'true';
    return native;
  });
