import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { Loader } from '#/components/kit/Loader';
import { COLOR, color } from '#/components/kit/theme/colors';
import { ImageLabel } from '#/constants';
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

/** The first screen: it stays until what all others need is loaded, and leaves by the sign-in check. */
export function SplashView() {
  const areDataLoading = useLoadSplashData();
  const loading = useConfigureSplash(areDataLoading);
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
});
