import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Error as ErrorTexts } from '#/constants';
import { toastHost } from '#/hooks/ui/toast-host';
import { useTranslate } from '#/i18n/use-translate';
import { useAppStore } from '#/state/hooks';
import { hideLoadFailure } from '#/state/overlay/actions';
import { registerFailurePage } from '#/state/overlay/page-failures';
import { widthPercent } from '#/utils/viewport';
import { EmptyResult } from './EmptyResult';

interface LoadFailureProps {
  onRetry: () => void;
  textStyle?: StyleProp<TextStyle>;
}

/** Shown in place of content that could not be loaded, with a button to retry. */
export function LoadFailure({ onRetry, textStyle }: LoadFailureProps) {
  const { Translate, translateTo } = useTranslate();
  const navigation = use(NavigationContext);
  const { dispatch } = useAppStore();
  useEffect(() => {
    const isVisible = () => navigation?.isFocused() ?? true;
    // The message on the previous page may be about the same error.
    if (isVisible()) dispatch(hideLoadFailure());
    return registerFailurePage(isVisible);
  }, [navigation, dispatch]);
  return (
    <EmptyResult
      imageContainerStyle={styles.noPicture}
      noResultTitle={translateTo(ErrorTexts.load_failed)}
      textStyle={textStyle}
      showButton
      buttonTitle={Translate.No_Internet_Try_Again}
      onButtonClick={() => {
        toastHost.hideLasting();
        onRetry();
      }}
    />
  );
}

const styles = StyleSheet.create({
  noPicture: { height: 0, marginTop: widthPercent(10), marginBottom: 0 },
});
