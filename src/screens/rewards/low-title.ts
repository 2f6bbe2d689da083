import { StyleSheet } from 'react-native';
import { widthPercent } from '#/utils/viewport';

const styles = StyleSheet.create({
  content: { marginTop: widthPercent(2) },
  title: { fontSize: widthPercent(5.5), lineHeight: widthPercent(7.5) },
  subtitle: { lineHeight: widthPercent(5) },
});

/**
 * Styles of the title above rewards and offers. It doesn't scroll with them, so it must leave them
 * enough space.
 */
export const lowTitle = {
  headerContentStyle: styles.content,
  headerTestStyle: styles.title,
  subHeaderTextStyle: styles.subtitle,
};
