import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '#/components/common/EmptyResult';
import { HeaderSearchBar } from '#/components/common/HeaderSearchBar';
import { KeyboardAwareBottomSheet } from '#/components/common/KeyboardAwareBottomSheet';
import { CloseButton } from '#/components/kit/CloseButton';
import { SecondaryLinkButton } from '#/components/kit/LinkButton';
import { ScrollView } from '#/components/kit/ScrollView';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { DomineBold } from '#/components/kit/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { fetchSearchedStores } from '#/state/store/helpers';
import type { StoreRecord } from '#/state/store/types';
import { widthPercent } from '#/utils/frame';
import { SubmitButton } from '../login/SubmitButton';
import { StoreOption } from './StoreOption';

interface Props {
  visible: boolean;
  onClose: () => void;
  stores: readonly StoreRecord[];
  selectedStore?: StoreRecord;
  onSelect: (store: StoreRecord | undefined) => void;
  onConfirm: () => void;
}

/** All stores of a user who has many, with a search. */
export function StoreSheet({
  visible,
  onClose,
  stores,
  selectedStore,
  onSelect,
  onConfirm,
}: Props) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const [phrase, setPhrase] = useState('');
  const [isSearching, setSearching] = useState(false);
  const found = phrase ? fetchSearchedStores({ searchPhrase: phrase, storesList: stores }) : stores;
  return (
    <KeyboardAwareBottomSheet visible={visible} setVisible={(isOpen) => !isOpen && onClose()}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            {Translate.StoreSelector_select_store}
          </Text>
          <CloseButton
            onPress={onClose}
            size={24}
            color={color._171717}
            testID="btn_close_stores"
          />
        </View>
        <HeaderSearchBar
          inputVal={phrase}
          setInputVal={setPhrase}
          clicked={isSearching}
          setClicked={setSearching}
          isStoreSearch
          isShowAutoFocus={false}
          searchBarPlaceHolder={Translate.StoreSelector_searchBox_placeholder}
        />
        {found.length === 0 ? (
          <EmptyResult
            imagePath={appImages.EmptySearchGlass}
            noResultTitle={Translate.SearchProduct_noResult_text}
            noResultSubTitle={Translate.StoreSelector_popup_noSearchResult_subtitle1}
            noResultSubTitle2={Translate.StoreSelector_popup_noSearchResult_subtitle2}
            imageContainerStyle={styles.emptyPicture}
          />
        ) : (
          <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
            {found.map((store) => (
              <StoreOption
                key={store.storeId}
                store={store}
                isChosen={store.storeId === selectedStore?.storeId}
                onChoose={onSelect}
              />
            ))}
          </ScrollView>
        )}
        {!isNewDesignEnabled && (
          <View>
            <SubmitButton
              title={Translate.StoreSelector_popup_confirmBtn_text}
              onPress={() => selectedStore && onConfirm()}
              isReady={selectedStore !== undefined}
              testID="btn_confirm_store_sheet"
            />
            <SecondaryLinkButton
              title={Translate.ProductFilter_clearAll}
              onPress={() => onSelect(undefined)}
              disabled={!selectedStore}
              style={styles.clear}
              testID="clear_store"
            />
          </View>
        )}
      </View>
    </KeyboardAwareBottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, gap: widthPercent(4), paddingHorizontal: widthPercent(6) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontFamily: DomineBold, fontSize: widthPercent(5.5), color: color._171717 },
  list: { flex: 1 },
  rows: { gap: widthPercent(3) },
  emptyPicture: { marginTop: widthPercent(6), marginBottom: widthPercent(4) },
  clear: { minHeight: 44, alignSelf: 'center' },
});
