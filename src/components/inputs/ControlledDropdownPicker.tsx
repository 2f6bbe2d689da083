import { type Control, type FieldPath, type FieldValues, useController } from 'react-hook-form';
import { View } from 'react-native';
import type { DropdownItem } from './Dropdown';
import { DropdownPicker, type DropdownPickerProps } from './DropdownPicker';
import { InputError } from './InputError';

interface Props<Values extends FieldValues, Item extends DropdownItem>
  extends Omit<DropdownPickerProps<Item>, 'invalid' | 'value'> {
  control: Control<Values>;
  name: FieldPath<Values>;
  rules?: NonNullable<Parameters<typeof useController<Values>>[0]>['rules'];
}

/** A `DropdownPicker` as a field of a form; the form's value is the whole item. */
export function ControlledDropdownPicker<Values extends FieldValues, Item extends DropdownItem>({
  control,
  name,
  rules,
  onChange,
  ...rest
}: Props<Values, Item>) {
  const { field, fieldState } = useController({ control, name, rules });
  const { invalid, error } = fieldState;
  const chosen: DropdownItem | null | undefined = field.value;
  return (
    <View>
      <DropdownPicker
        {...rest}
        value={chosen?.value}
        invalid={invalid}
        onChange={(item) => {
          field.onChange(item);
          onChange?.(item);
        }}
      />
      <InputError
        isError={invalid}
        errorMessage={error?.message}
        testID={`${rest.testID}-error-text`}
      />
    </View>
  );
}
