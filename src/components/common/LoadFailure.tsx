import { StyleSheet } from 'react-native';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { EmptyResult } from './EmptyResult';

/** Stands in place of what could not be loaded. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { Translate, ErrorTranslation } = useTranslate();
  return (
    <EmptyResult
      imageContainerStyle={styles.noPicture}
      noResultTitle={ErrorTranslation.something_went_wrong}
      showButton
      buttonTitle={Translate.No_Internet_Try_Again}
      onButtonClick={onRetry}
    />
  );
}

const styles = StyleSheet.create({
  noPicture: { height: 0, marginTop: widthPercent(10), marginBottom: 0 },
});
