import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Button } from '#/components/buttons/Button';
import { FastImage, type ImageSource } from '#/components/display/FastImage';
import { Title } from '#/components/display/Title';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useAppImage } from '#/hooks/app/use-app-image';
import { widthPercent } from '#/utils/viewport';
import { ScrollView } from '../layout/ScrollView';

export interface EmptyResultProps {
  /** An image of the app. */
  imagePath?: ImageSource | null;
  /** One of `AppImagesId`, or an image's address; takes precedence over `imagePath`. */
  imageSource?: string | null;
  noResultTitle?: string;
  noResultSubTitle?: string;
  noResultSubTitle2?: string;
  showButton?: boolean;
  buttonTitle?: string;
  onButtonClick?: () => void;
  imageContainerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  subTextStyle?: StyleProp<TextStyle>;
  btnContainer?: StyleProp<ViewStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  btnTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  titleTestID?: string;
  subtitleTestID?: string;
}

/** Shown instead of an empty list or empty search results. */
export function EmptyResult({
  imagePath,
  imageSource,
  noResultTitle,
  noResultSubTitle,
  noResultSubTitle2,
  showButton = false,
  buttonTitle,
  onButtonClick,
  imageContainerStyle,
  imageStyle,
  textContainerStyle,
  textStyle,
  subTextStyle,
  btnContainer,
  btnStyle,
  btnTextStyle,
  testID = 'scrollView_EmptyBasket',
  titleTestID = 'txt_emptyBasketTitle',
  subtitleTestID = 'txt_emptyBasketSubTitle',
}: EmptyResultProps) {
  const { getAppImagesById } = useAppImage();
  const address = imageSource && getAppImagesById(imageSource);
  return (
    <ScrollView testID={testID}>
      <View
        style={[styles.emptyBasketImg_Container, imageContainerStyle]}
        testID="vw_emptyBasketImg_Container"
      >
        <FastImage
          isSourceVisible
          source={address ? { uri: address } : (imagePath ?? undefined)}
          imageWrapperStyle={styles.img_emptyBasket}
          imageStyle={imageStyle}
          testID="img_emptyBasket"
        />
      </View>
      <View
        style={[styles.emptyBasket_textContainer, textContainerStyle]}
        testID="vw_emptyBasket_textContainer"
      >
        <Title
          title={noResultTitle}
          textStyle={[styles.titleStyle, textStyle]}
          testID={titleTestID}
        />
        {!!noResultSubTitle && (
          <Title
            title={noResultSubTitle}
            textStyle={[styles.subTitleStyle, subTextStyle]}
            testID={subtitleTestID}
          />
        )}
        {!!noResultSubTitle2 && (
          <Title
            title={noResultSubTitle2}
            textStyle={[styles.subTitleStyle, subTextStyle]}
            testID="txt_emptyBasketSubTitle2"
          />
        )}
      </View>
      <View style={[styles.product_btnContainer, btnContainer]} testID="vw_product_btnContainer">
        {showButton && (
          <Button
            title={buttonTitle}
            onPress={() => onButtonClick?.()}
            style={[styles.browseProductBtn, btnStyle]}
            textStyle={[styles.tryAgainBtnText, btnTextStyle]}
            testID="btn_browseProductBtn"
          />
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  emptyBasketImg_Container: {
    alignSelf: 'center',
    width: widthPercent(44),
    height: widthPercent(53),
    marginTop: widthPercent(21.5),
    marginBottom: widthPercent(15.25),
  },
  img_emptyBasket: { width: '100%', height: '100%' },
  emptyBasket_textContainer: { alignItems: 'center', paddingHorizontal: widthPercent(4) },
  titleStyle: { textAlign: 'center', ...typography('DomineRegular', 'h3', color._BLACK) },
  subTitleStyle: {
    textAlign: 'center',
    ...typography('SourceSansProRegular', 'body', color._BLACK),
    letterSpacing: 0,
  },
  product_btnContainer: { margin: widthPercent(6) },
  browseProductBtn: {
    shadowColor: color._0073DA,
    shadowOpacity: 0.3,
    shadowOffset: { width: 0, height: widthPercent(1) },
    shadowRadius: widthPercent(1),
    elevation: widthPercent(2),
  },
  tryAgainBtnText: typography('SourceSansProSemiBold', 'h6'),
});
