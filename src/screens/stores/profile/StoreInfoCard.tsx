import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { CreditBlockErrorCard } from '#/components/help/CreditBlockErrorCard';
import { useHelpline } from '#/components/help/use-helpline';
import { AlertPopup } from '#/components/sign-in/AlertPopup';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { getStoreAddress, getStoreName, MyStoreView } from '#/constants';
import type { useStore } from '#/hooks/stores/use-store';
import { useTranslate } from '#/i18n/use-translate';
import type { StoreRecord } from '#/types/stores';
import { spacedRow, widthPercent } from '#/utils/viewport';
import { NickNamePopup } from './NickNamePopup';
import { StorePicture } from './StorePicture';

interface StoreInfoCardProps {
  store: StoreRecord;
  stores: ReturnType<typeof useStore>;
  showTaxId: boolean;
  /**
   * True if the card must say that orders on credit are blocked, because nothing else on the screen
   * does.
   */
  isBlockShown: boolean;
}

export function StoreInfoCard({ store, stores, showTaxId, isBlockShown }: StoreInfoCardProps) {
  const { Translate, translateTo } = useTranslate();
  const helpline = useHelpline();
  const [storeToRename, setStoreToRename] = useState<StoreRecord>();
  const address = getStoreAddress(store.postalCode, store.addresses, environment.API_SITE_ID);
  return (
    <View style={styles.card} testID="store_info_card">
      <StorePicture store={store} stores={stores} />
      <View style={styles.nameRow}>
        <Text role="heading" numberOfLines={2} style={styles.name} testID="txt_store_name">
          {getStoreName(store)}
        </Text>
        <SecondaryLinkButton
          title={Translate.MyStoreView_your_store_edit_title}
          onPress={() => setStoreToRename(store)}
          testID="btn_edit_nickname"
        />
      </View>
      <Fact label={Translate.MyStoreView_trevalo_id_number} value={store.storeId} />
      {showTaxId && <Fact label={translateTo(MyStoreView.tax_id_number)} value={store.taxId} />}
      <Fact label={Translate.MyStoreView_store_address} value={address} />
      {isBlockShown && (
        <CreditBlockErrorCard
          iconType={Icon.Types.Feather}
          iconName="alert-octagon"
          title={Translate.Credit_Block_Toast_Message}
          isHtml={false}
          buttonTitle={Translate.Sales_Block_Btn_Title}
          onPress={helpline.call}
        />
      )}
      <NickNamePopup
        store={storeToRename}
        onSave={stores.handleUpdateStoreNickName}
        onClose={() => setStoreToRename(undefined)}
      />
      <AlertPopup
        visible={stores.storeNickNameSuccess}
        iconName="checkmark-circle-outline"
        title={translateTo(MyStoreView.store_nickname_updated)}
        buttonTitle={Translate.MyStoreView_store_nickname_popup_close}
        onClose={() => stores.setStoreNickNameSuccess(false)}
        testID="nickname_saved"
      />
    </View>
  );
}

function Fact({ label, value }: { label: string; value?: string }) {
  if (!value) return null;
  return (
    <View>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value} fsClass="fs-mask">
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: widthPercent(3) },
  nameRow: { minHeight: 44, ...spacedRow, gap: widthPercent(3) },
  name: { flex: 1, ...typography('DomineBold', [5.4, 7.4], color._171717) },
  label: typography('SourceSansProRegular', 3.6, color._565E66),
  value: typography('SourceSansProSemiBold', [4.1, 6], color._171717),
});
