import { StyleSheet } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';

const styles = StyleSheet.create({
  title: typography('NotoSansRegular', 3.5, COLOR.RAVEN),
  value: typography('NotoSansSemiBold', 4, COLOR.WOODSMOKE),
});

export const newSummaryLook = {
  checkoutValueShow: true,
  textContainerStyle: styles.title,
  valueContainerStyle: styles.value,
};
