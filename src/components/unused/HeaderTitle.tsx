import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { DomineRegular } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

export function HeaderTitle({ children }: { children?: ReactNode }) {
  return (
    <Text role="heading" style={styles.header} testID="txt_header_title">
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  header: {
    fontFamily: DomineRegular,
    fontSize: widthPercent(10),
    color: theme.PRIMARY_TEXT_COLOR,
    fontStyle: 'normal',
  },
});
