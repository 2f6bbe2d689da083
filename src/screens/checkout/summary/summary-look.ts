import { StyleSheet } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { NotoSansRegular, NotoSansSemiBold } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

const styles = StyleSheet.create({
  title: { fontFamily: NotoSansRegular, fontSize: widthPercent(3.5), color: COLOR.RAVEN },
  value: { fontFamily: NotoSansSemiBold, fontSize: widthPercent(4), color: COLOR.WOODSMOKE },
});

export const newSummaryLook = {
  checkoutValueShow: true,
  textContainerStyle: styles.title,
  valueContainerStyle: styles.value,
};
