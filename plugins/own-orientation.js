const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Otherwise Android 16 rotates the app on tablets, whatever orientation the app requests. */
module.exports = (config) =>
  withAndroidManifest(config, (native) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults);
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    application.property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    return native;
  });
