import { StyleSheet, View } from 'react-native';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { ScrollView } from '#/components/layout/ScrollView';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import { SheetHeader } from '#/components/popups/SheetHeader';
import { useGiftChoice } from '#/components/products/gifts/use-gift-choice';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { countGifts, type GiftOffer } from '#/domain/pricing/cart/gift-choice';
import { useTranslate } from '#/i18n/use-translate';
import type { YListFreeGoodsRecord } from '#/types/promotions';
import { centeredRow, shrink, surface, useViewportSize, widthPercent } from '#/utils/viewport';
import { FreebiesProductCardInfo } from './FreebiesProductCardInfo';

interface FreebiesProductDrawerProps {
  showFreeBiesDrawer: boolean;
  onCloseDrawer: () => void;
  freeProductsFromYListData: YListFreeGoodsRecord;
}

/** Sheet in which the user chooses the gifts of one promotion. Closing it discards the changes. */
export function FreebiesProductDrawer({
  showFreeBiesDrawer,
  onCloseDrawer,
  freeProductsFromYListData,
}: FreebiesProductDrawerProps) {
  const { height } = useViewportSize();
  return (
    <FilterWrapper
      visible={showFreeBiesDrawer}
      onCloseFilterContainer={onCloseDrawer}
      wrapperContainerStyle={{ maxHeight: height * 0.88 }}
      testID="freebies_drawer"
    >
      <Choice list={freeProductsFromYListData} onClose={onCloseDrawer} />
    </FilterWrapper>
  );
}

/**
 * Puts the gifts that were chosen before first. The order doesn't change while the sheet is open.
 */
function sortOffers({ freeProducts, selectedFreeProducts }: YListFreeGoodsRecord): GiftOffer[] {
  const chosen = new Set(selectedFreeProducts.map(({ product }) => product.id));
  const others = freeProducts.filter(({ product }) => !chosen.has(product.id));
  return [...selectedFreeProducts, ...others];
}

function Choice({ list, onClose }: { list: YListFreeGoodsRecord; onClose: () => void }) {
  const { Translate } = useTranslate();
  const { changeQuantity, choice, count, isComplete, limit, save } = useGiftChoice(list);
  const confirm = () => {
    save();
    onClose();
  };
  return (
    <>
      <SheetHeader
        title={Translate.FreebiesProducts_BottomDrawer_HeaderTitle}
        titleStyle={styles.title}
        onClose={onClose}
        closeTestID="btn_freebies_close"
        style={styles.header}
      />
      <Text style={styles.subtitle}>{Translate.FreebiesProducts_BottomDrawer_Header_SubTitle}</Text>
      <WavyBorder style={styles.wave} />
      <View style={[styles.status, isComplete && styles.complete]} testID="freebies_status">
        <Icon
          type={Icon.Types.MaterialIcons}
          name={isComplete ? 'check-circle' : 'lock-outline'}
          size={widthPercent(5)}
          color={isComplete ? color._success : color._565E66}
          shouldReverse={false}
        />
        <Text style={styles.statusText}>
          {[
            count,
            Translate.FreebiesProducts_BottomDrawer_QuantityStatus_OutOfText,
            limit,
            `${Translate.FreebiesProducts_BottomDrawer_QuantityStatus_selectedText}${isComplete ? '!' : ''}`,
          ].join(' ')}
        </Text>
      </View>
      <ScrollView bounces={false} style={shrink} contentContainerStyle={styles.cards}>
        {sortOffers(list).map((gift) => (
          <FreebiesProductCardInfo
            key={gift.product.id}
            item={gift.product}
            quantity={countGifts(choice, gift.product.id)}
            addBtnTitle={Translate.OrderView_product_catalogue_add_to_basket}
            onQuantityChange={(units) => changeQuantity(gift, units)}
            isMaxLimitConsumed={count >= limit}
          />
        ))}
      </ScrollView>
      {isComplete && (
        <View style={styles.bar}>
          <ButtonRightArrow
            // Countries without a text for this button have the general one.
            title={Translate.Freebies_products_card_confirm || Translate.Profile_delete_confirm_btn}
            onPress={confirm}
            touchableOpacityTestID="btn_freebies_confirm"
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: widthPercent(6), paddingTop: widthPercent(6) },
  title: typography('DomineBold', [5.6, 7.6], color._171717),
  subtitle: {
    marginTop: widthPercent(1),
    paddingHorizontal: widthPercent(6),
    ...typography('SourceSansProRegular', [4, 5.8], color._565E66),
  },
  wave: { width: 'auto', marginLeft: widthPercent(6), marginRight: widthPercent(6) },
  status: {
    ...centeredRow,
    gap: widthPercent(2),
    marginHorizontal: widthPercent(6),
    marginTop: widthPercent(4),
    padding: widthPercent(3),
    ...surface(color._FFF9DB, 2, color._Primary_Yellow),
  },
  complete: { borderColor: color._success, backgroundColor: color._DEFFEB },
  statusText: { flex: 1, ...typography('SourceSansProSemiBold', 4, color._171717) },
  cards: {
    gap: widthPercent(3),
    paddingHorizontal: widthPercent(6),
    paddingVertical: widthPercent(4),
  },
  bar: { paddingHorizontal: widthPercent(6), paddingTop: widthPercent(2) },
});
