import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { theme } from '#/components/theme/colors';
import { NotoSansRegular } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { widthPercent } from '#/utils/viewport';
import { InputField, type InputFieldProps } from './InputField';

type FromForm =
  'value' | 'isError' | 'errorMessage' | 'titleStyle' | 'inputContainerStyle' | 'onRef';

interface Props<Values extends FieldValues> extends Omit<InputFieldProps, FromForm> {
  control: Control<Values>;
  name: FieldPath<Values>;
  rules?: NonNullable<Parameters<typeof useController<Values>>[0]>['rules'];
  /** Keyboards put blanks after a suggestion, and people put them between the digits of a number. */
  withoutBlanks?: boolean;
}

/** A text field of a form, which gives it its text, its rules and what is wrong. */
export function ControlledInputField<Values extends FieldValues>({
  control,
  name,
  rules,
  withoutBlanks = false,
  length,
  testID,
  onChangeText,
  onBlur,
  ...rest
}: Props<Values>) {
  const { isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  const { field, fieldState } = useController({ control, name, rules });
  const { invalid, error } = fieldState;
  return (
    <InputField
      {...rest}
      testID={`${testID}-input-field`}
      value={field.value}
      // Where blanks go, what is left of a pasted text may be short enough.
      length={withoutBlanks ? undefined : length}
      onChangeText={(typed) => {
        const text = withoutBlanks ? typed.replace(/\s/g, '').slice(0, length ?? undefined) : typed;
        field.onChange(text);
        onChangeText?.(text);
        // The field counts as touched from the first character on, so that its rules speak at once.
        field.onBlur();
      }}
      onBlur={() => {
        onBlur?.();
        field.onBlur();
      }}
      onRef={field.ref}
      isError={invalid}
      errorMessage={error?.message}
      titleStyle={invalid ? styles.invalidTitle : isNewDesignEnabledMexico && styles.newTitle}
      inputContainerStyle={invalid && styles.invalidRow}
    />
  );
}

const styles = StyleSheet.create({
  invalidTitle: { color: theme.INPUT_ERROR },
  newTitle: { fontFamily: NotoSansRegular, color: '#161819' },
  invalidRow: { borderWidth: widthPercent(0.5), borderColor: theme.INPUT_ERROR },
});
