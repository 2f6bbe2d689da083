import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { centeredRow } from '#/utils/viewport';
import { beforeNext } from './before-next';
import { Text } from './Text';

interface AttributedTitleProps extends ViewProps {
  firstTitle?: string;
  secondTitle?: string;
  /** Amount of the target. With it the second text is `targetProgressLabel` and this amount. */
  totalAmount?: string;
  targetProgressLabel?: string;
  /** Applies to the first text. */
  numberOfLines?: number;
  firstTextStyle?: StyleProp<TextStyle>;
  secondTextStyle?: StyleProp<TextStyle>;
  firstTitleTestID?: string;
  secondTitleTestID?: string;
}

/** A bold text and a plain one on one line: an amount and its target. */
export function AttributedTitle({
  firstTitle,
  secondTitle,
  totalAmount,
  targetProgressLabel,
  numberOfLines,
  style,
  firstTextStyle,
  secondTextStyle,
  firstTitleTestID,
  secondTitleTestID,
  ...rest
}: AttributedTitleProps) {
  return (
    <View {...rest} style={[styles.line, style]}>
      <Text
        testID={firstTitleTestID}
        numberOfLines={numberOfLines}
        style={[
          styles.attributed,
          { fontFamily: SourceSansProSemiBold },
          beforeNext(firstTitle),
          firstTextStyle,
        ]}
      >
        {firstTitle?.trimEnd()}
      </Text>
      <Text testID={secondTitleTestID} style={[styles.attributed, secondTextStyle]}>
        {totalAmount ? `${targetProgressLabel} ${totalAmount}` : secondTitle}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { ...centeredRow, flexWrap: 'wrap' },
  attributed: { ...typography('SourceSansProRegular', 4), letterSpacing: 0.5 },
});
