import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { Loader } from '#/components/kit/Loader';
import { Text } from '#/components/kit/Text';
import { COLOR, color } from '#/components/kit/theme/colors';
import { ImageLabel } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { useInternetStatus } from '#/platform/connectivity';
import { getCountryPicture } from '#/resources/icons/logos';
import { widthPercent } from '#/utils/frame';
import { useConfigureSplash } from './use-configure-splash';
import { useLoadSplashData } from './use-load-splash-data';

const appearance = { toValue: 1, duration: 400, useNativeDriver: true };

function SplashLogo() {
  const Logo = getCountryPicture(ImageLabel.SplashIcon, environment.API_SITE_ID);
  const [scale] = useState(() => new Animated.Value(0.92));
  useEffect(() => Animated.timing(scale, appearance).start(), [scale]);
  return (
    <Animated.View
      aria-label="vw_splash_logo_container"
      style={[styles.logo, { transform: [{ scale }] }]}
      testID="vw_splash_logo_container"
    >
      <Logo width="100%" height="100%" color={COLOR.PRIMARY_BLUE} testID="img_splash_logo" />
    </Animated.View>
  );
}

/** Why the start doesn't go on. It does by itself once there is a connection. */
function OfflineNotice() {
  const { Translate } = useTranslate();
  return (
    <Text role="alert" style={styles.notice} testID="vw_splash_offline_notice">
      {/* At the very first start there are no texts yet. */}
      {Translate.No_Internet_Message || 'Please check internet connection and try again.'}
    </Text>
  );
}

/** The first screen: it stays until what all others need is loaded, and leaves by the sign-in check. */
export function SplashView() {
  const areDataLoading = useLoadSplashData();
  const loading = useConfigureSplash(areDataLoading);
  const { internetStatus } = useInternetStatus();
  return (
    <View style={styles.container} testID="main_splash_container">
      <SplashLogo />
      <View style={styles.loader} testID="vw_splash_loader_container">
        <Loader
          loading={loading}
          withModal={false}
          type={Loader.Types.COMPACT}
          size={Loader.Size.LARGE}
        />
      </View>
      {!internetStatus && <OfflineNotice />}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color._WHITE,
  },
  logo: { width: widthPercent(50), height: widthPercent(50) },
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
