import { StyleSheet, View } from 'react-native';
import { ShopCard } from '#/components/buttons/ShopCard';
import { FastImage } from '#/components/display/FastImage';
import { LinearGradientWrapper } from '#/components/display/LinearGradientWrapper';
import { Text } from '#/components/display/Text';
import { Loader } from '#/components/feedback/Loader';
import { Spinner } from '#/components/feedback/Spinner';
import { CountrySiteId, ImageLabel } from '#/constants';
import { appImages } from '#/resources/icons/app-images';
import { getCountryPicture } from '#/resources/icons/logos';
import { Sample } from './Sample';

const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" rx="12" fill="#DA291C"/><circle cx="40" cy="40" r="22" fill="#FFB72D"/></svg>',
)}`;

const nothing = () => {};
const whiteImages = new Set(['BackArrowWhite', 'CrownWhiteIcon']);

export function PicturesPage() {
  return (
    <>
      <Sample name="FastImage: loaded, out of stock, no address, failed, in front of a circle">
        <View style={styles.row}>
          <FastImage imagePath={picture} imageWrapperStyle={styles.picture} />
          <FastImage imagePath={picture} outStock imageWrapperStyle={styles.picture} />
          <FastImage imageWrapperStyle={styles.picture} />
          <FastImage imagePath="/nowhere.png" imageWrapperStyle={styles.picture} />
          <FastImage imagePath={picture} isOcelisThumbnail imageWrapperStyle={styles.picture} />
        </View>
      </Sample>
      <Sample name="ShopCard: address, app picture, off">
        <View style={styles.row}>
          <ShopCard cardTitle="Crisps" imagePath={picture} onPress={nothing} />
          <ShopCard cardTitle="Drinks" imagePath={appImages.BeverageIcon} onPress={nothing} />
          <ShopCard cardTitle="Off" imagePath={picture} disabled onPress={nothing} />
        </View>
      </Sample>
      <Sample name="LinearGradientWrapper">
        <LinearGradientWrapper
          path={appImages.MonthlyTarget}
          colors={['#FFB72D', '#0073DA']}
          containerStyles={styles.frame}
        />
      </Sample>
      <Sample name="Loader in place">
        <View style={styles.row}>
          <Spinner />
          <Spinner size="small" />
        </View>
        <View style={styles.frame}>
          <Loader loading withModal={false} />
        </View>
      </Sample>
      <Sample name="Logos">
        {[CountrySiteId.NewZealand, CountrySiteId.Spain, CountrySiteId.Turkey].map((site) => {
          const Logo = getCountryPicture(ImageLabel.AppIcon, site);
          const WhiteLogo = getCountryPicture(ImageLabel.AppIcon_White, site);
          return (
            <View key={site} style={styles.row}>
              <Logo />
              <View style={styles.dark}>
                <WhiteLogo />
              </View>
            </View>
          );
        })}
      </Sample>
      <Sample name="appImages">
        <View style={styles.row}>
          {Object.entries(appImages).map(([name, Image]) => (
            <View key={name} style={[styles.tile, whiteImages.has(name) && styles.dark]}>
              <FastImage source={Image} isSourceVisible imageWrapperStyle={styles.drawing} />
              <Text
                numberOfLines={1}
                style={[styles.name, whiteImages.has(name) && { color: '#FFFFFF' }]}
              >
                {name}
              </Text>
            </View>
          ))}
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  picture: { width: 64, height: 64 },
  frame: { height: 200, overflow: 'hidden' },
  tile: { width: 84, alignItems: 'center', padding: 4 },
  drawing: { width: 64, height: 56 },
  name: { fontSize: 10 },
  dark: { padding: 4, backgroundColor: '#005CBC' },
});
