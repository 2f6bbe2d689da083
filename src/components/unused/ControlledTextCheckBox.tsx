import { type Control, Controller, type FieldValues, type Path } from 'react-hook-form';
import { TextCheckBox, type TextCheckBoxProps } from './TextCheckBox';

interface ControlledProps<Fields extends FieldValues>
  extends Omit<TextCheckBoxProps, 'checked' | 'testID' | 'onPress'> {
  control: Control<Fields>;
  name: Path<Fields>;
  rules?: Parameters<typeof Controller<Fields>>[0]['rules'];
  onPress?: (value: boolean) => void;
}

/** A `TextCheckBox` as a field of a form, which keeps its value. */
export function ControlledTextCheckBox<Fields extends FieldValues>({
  control,
  name,
  rules,
  onPress,
  ...rest
}: ControlledProps<Fields>) {
  return (
    <Controller
      control={control}
      name={name}
      rules={rules}
      render={({ field: { value, onChange } }) => (
        <TextCheckBox
          {...rest}
          testID="controlled_text_check_box"
          checked={Boolean(value)}
          onPress={() => {
            onChange(!value);
            onPress?.(!value);
          }}
        />
      )}
    />
  );
}
