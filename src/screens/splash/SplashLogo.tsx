import { StyleSheet, View } from 'react-native';
import { COLOR, color } from '#/components/theme/colors';
import { ImageLabel } from '#/constants';
import { buildConfig } from '#/platform/build-config';
import { getCountryPicture } from '#/resources/icons/logos';
import { centered, square, widthPercent } from '#/utils/viewport';
import { Appearing } from './Appearing';

export function SplashLogo() {
  const Logo = getCountryPicture(ImageLabel.SplashIcon, buildConfig.API_SITE_ID);
  return (
    <View style={styles.logo} testID="vw_splash_logo_container">
      <Appearing>
        <Logo width="100%" height="100%" color={COLOR.PRIMARY_BLUE} testID="img_splash_logo" />
      </Appearing>
    </View>
  );
}

/** Looks like the splash screen, but without its logic. Shown until the app itself is rendered. */
export function SplashPlaceholder() {
  return (
    <View style={splashStyles.container}>
      <SplashLogo />
    </View>
  );
}

export const splashStyles = StyleSheet.create({
  container: { flex: 1, ...centered, backgroundColor: color._WHITE },
});

const styles = StyleSheet.create({
  logo: square(widthPercent(50)),
});
