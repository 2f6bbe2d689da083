import { StyleSheet } from 'react-native';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { AppImagesId } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { square, widthPercent } from '#/utils/viewport';

interface NoOrderResultsProps {
  isCEStoreType: boolean;
  /** True if the store has orders, but none that match its filters. */
  isFiltered: boolean;
  onContinueShopping: () => void;
}

function getNoResultTexts(
  { isCEStoreType }: NoOrderResultsProps,
  texts: TranslationResult['Translate'],
): [title: string, subtitle?: string] {
  if (isCEStoreType) return [texts.OrderHistory_Invoice_Empty_title];
  return [texts.OrderHistory_Empty_title, texts.OrderHistory_Empty_subtitle];
}

export function NoOrderResults(props: NoOrderResultsProps) {
  const { Translate } = useTranslate();
  const [title, subtitle] = props.isFiltered
    ? [Translate.Search_No_Result_Text, Translate.Search_No_Result_Subtext]
    : getNoResultTexts(props, Translate);
  return (
    <EmptyResult
      imageSource={AppImagesId.EmptySearchImage}
      imageContainerStyle={styles.picture}
      noResultTitle={title}
      noResultSubTitle={subtitle}
      showButton={!props.isCEStoreType && !props.isFiltered}
      buttonTitle={Translate.OrderHistory_Empty_Button_Title}
      onButtonClick={props.onContinueShopping}
    />
  );
}

const side = widthPercent(70);

const styles = StyleSheet.create({
  picture: { ...square(side), marginTop: widthPercent(6), marginBottom: widthPercent(4) },
});
