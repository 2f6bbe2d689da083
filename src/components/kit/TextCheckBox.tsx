import { StyleSheet } from 'react-native';
import { SimpleCheckBox, type SimpleCheckBoxProps } from './SimpleCheckBox';
import { Text } from './Text';
import { color } from './theme/colors';
import { SourceSansProRegular } from './theme/fonts';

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
