import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

/** Number of cards before the user asks for the rest. */
export const shownCards = 2;

interface OpportunitySectionProps {
  /** Title of the section; undefined if the title of the page is enough. */
  title?: string;
  children: ReactNode;
  testID: string;
}

export function OpportunitySection({ title, children, testID }: OpportunitySectionProps) {
  return (
    <View testID={testID} style={styles.section}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(4), padding: widthPercent(4), backgroundColor: COLOR.WHITE },
  title: typography('NotoSansBold', 'h6', COLOR.PRIMARY_TEXT),
});
