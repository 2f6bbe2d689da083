import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { Spinner } from '#/components/feedback/Spinner';
import { useTranslate } from '#/i18n/use-translate';
import { useInternetStatus } from '#/platform/connectivity';
import { replayClass } from '#/utils/replay-class';
import { widthPercent } from '#/utils/viewport';
import { SplashLogo, splashStyles } from './SplashLogo';
import { useConfigureSplash } from './use-configure-splash';
import { useLoadSplashData } from './use-load-splash-data';

/** Explains why the start doesn't continue. It continues by itself once the device is online. */
function OfflineNotice() {
  const { Translate } = useTranslate();
  return (
    <Text role="alert" style={styles.notice} testID="vw_splash_offline_notice">
      {/* The very first start has no loaded texts yet. */}
      {Translate.No_Internet_Message || 'Please check internet connection and try again.'}
    </Text>
  );
}

/** The screen contains no personal data, so session recordings don't mask it. */
const unmasked = replayClass('fs-unmask');

/**
 * The first screen. It stays until the data that all others need is loaded, and then starts the
 * sign-in check.
 */
export function SplashView() {
  const areDataLoading = useLoadSplashData();
  const loading = useConfigureSplash(areDataLoading);
  const { internetStatus } = useInternetStatus();
  return (
    <View {...unmasked} style={splashStyles.container} testID="main_splash_container">
      <SplashLogo />
      <View style={styles.loader} testID="vw_splash_loader_container">
        <Spinner loading={loading} />
      </View>
      {!internetStatus && <OfflineNotice />}
    </View>
  );
}

const styles = StyleSheet.create({
  loader: { position: 'absolute', bottom: widthPercent(30) },
  notice: {
    position: 'absolute',
    bottom: widthPercent(14),
    paddingHorizontal: widthPercent(8),
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
  },
});
