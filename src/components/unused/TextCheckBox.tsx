import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProRegular } from '#/components/theme/fonts';
import { SimpleCheckBox, type SimpleCheckBoxProps } from './SimpleCheckBox';

export interface TextCheckBoxProps extends SimpleCheckBoxProps {
  label?: string;
}

export function TextCheckBox({ label, testID, ...rest }: TextCheckBoxProps) {
  return (
    <SimpleCheckBox {...rest} testID={testID} aria-label={label}>
      <Text style={styles.label} testID={`${testID}-label`}>
        {label}
      </Text>
    </SimpleCheckBox>
  );
}

const styles = StyleSheet.create({
  label: {
    flex: 1,
    fontFamily: SourceSansProRegular,
    fontSize: 16,
    color: color._INPUT_TEXT_COLOR,
  },
});
