import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';

export function HeaderTitle({ children }: { children?: ReactNode }) {
  return (
    <Text role="heading" style={styles.header} testID="txt_header_title">
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  header: { ...typography('DomineRegular', 10, theme.PRIMARY_TEXT_COLOR), fontStyle: 'normal' },
});
