import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import { onlyNumberRegex } from '#/hooks/forms/validation';

type FieldProps<Values extends FieldValues> = ComponentProps<typeof ControlledInputField<Values>>;

interface PersonalNumberFieldProps<Values extends FieldValues>
  extends Omit<FieldProps<Values>, 'rules'> {
  pattern?: RegExp;
  missingMessage: string;
  /** Message for input that doesn't match `pattern`. */
  invalidMessage?: string;
}

/** Field for the number of an identity document. It is masked in session recordings. */
export function PersonalNumberField<Values extends FieldValues>({
  pattern = onlyNumberRegex,
  missingMessage,
  invalidMessage = missingMessage,
  ...props
}: PersonalNumberFieldProps<Values>) {
  return (
    <ControlledInputField
      keyboardType="numeric"
      length={15}
      {...props}
      rules={{ required: missingMessage, pattern: { value: pattern, message: invalidMessage } }}
      content="alphanumeric"
      fsClass="fs-mask"
    />
  );
}
