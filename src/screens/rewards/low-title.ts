import { StyleSheet } from 'react-native';
import { widthPercent } from '#/utils/viewport';

const styles = StyleSheet.create({
  content: { marginTop: widthPercent(2) },
  title: { fontSize: widthPercent(5.5), lineHeight: widthPercent(7.5) },
  subtitle: { lineHeight: widthPercent(5) },
});

/** The title above rewards and offers, which stays while they scroll and must leave them room. */
export const lowTitle = {
  headerContentStyle: styles.content,
  headerTestStyle: styles.title,
  subHeaderTextStyle: styles.subtitle,
};
