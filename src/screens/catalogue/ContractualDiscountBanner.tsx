import { StyleSheet } from 'react-native';
import { Banner } from '#/components/display/Banner';
import { FastImage } from '#/components/display/FastImage';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { square, widthPercent } from '#/utils/viewport';

/** Tells a store with contract prices that the prices on the screen include them. */
export function ContractualDiscountBanner() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  return (
    <Banner
      Icon={ContractualDiscountIcon}
      title={Translate.Product_Contractual_Banner_Text}
      buttonTitle={Translate.HomeView_learnmore}
      onPress={() => RedirectToView(views.faq)}
      bannerContainerStyle={styles.banner}
      testID="vw_banner"
    />
  );
}

function ContractualDiscountIcon() {
  return (
    <FastImage
      isSourceVisible
      source={appImages.contractualDiscountIcon}
      imageWrapperStyle={styles.icon}
      testID="img_banner_discountImage"
    />
  );
}

const styles = StyleSheet.create({
  banner: {
    marginTop: widthPercent(4),
    marginHorizontal: widthPercent(6),
    marginBottom: widthPercent(10),
    paddingEnd: widthPercent(6),
  },
  icon: square(widthPercent(12)),
});
