import { StyleSheet, View } from 'react-native';
import { NoFilterResult } from '#/components/filters/NoFilterResult';
import { Button } from '#/components/kit/Button';
import { Loader } from '#/components/kit/Loader';
import { color } from '#/components/kit/theme/colors';
import { NotoSansBold, NotoSansSemiBold } from '#/components/kit/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';

interface ListNoticeProps {
  title: string;
  buttonTitle: string;
  onPress: () => void;
}

/** Stands in place of a list that has nothing to show, with the way out of that. */
export function ListNotice({ title, buttonTitle, onPress }: ListNoticeProps) {
  return (
    <View style={styles.notice}>
      <NoFilterResult noResultTitle={title} titleTextStyle={styles.title} />
      <Button title={buttonTitle} onPress={onPress} style={styles.button} textStyle={styles.text} />
    </View>
  );
}

/** The list could not be had; nothing is known about it. */
export function FailedList({ onRetry }: { onRetry: () => void }) {
  const { ErrorTranslation, Translate } = useTranslate();
  return (
    <ListNotice
      title={ErrorTranslation.something_went_wrong}
      buttonTitle={Translate.No_Internet_Try_Again}
      onPress={onRetry}
    />
  );
}

export function ListLoader() {
  return (
    <View style={styles.notice}>
      <Loader loading withModal={false} type={Loader.Types.COMPACT} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    paddingTop: widthPercent(20),
    paddingHorizontal: widthPercent(4),
  },
  title: { fontFamily: NotoSansBold, fontSize: widthPercent(5), lineHeight: widthPercent(7) },
  button: {
    minHeight: 48,
    paddingHorizontal: widthPercent(8),
    borderRadius: widthPercent(25),
    backgroundColor: color._0073DA,
  },
  text: { fontFamily: NotoSansSemiBold, fontSize: widthPercent(4), color: color._WHITE },
});
