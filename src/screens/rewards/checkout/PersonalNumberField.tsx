import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { environment } from '#/api/environment';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import { CountrySiteId } from '#/constants';
import { alphaNumericRegex } from '#/hooks/forms/validation';

type FieldProps<Values extends FieldValues> = ComponentProps<typeof ControlledInputField<Values>>;

interface PersonalNumberFieldProps<Values extends FieldValues>
  extends Omit<FieldProps<Values>, 'rules'> {
  missingMessage: string;
  /** Message for anything but letters and digits. */
  invalidMessage?: string;
}

/** Countries whose identity numbers can end with a letter, which a number pad doesn't have. */
const withLetter: readonly number[] = [CountrySiteId.Chile, CountrySiteId.Spain];

/** Field for the number of an identity document. It is masked in session recordings. */
export function PersonalNumberField<Values extends FieldValues>({
  missingMessage,
  invalidMessage = missingMessage,
  ...props
}: PersonalNumberFieldProps<Values>) {
  return (
    <ControlledInputField
      keyboardType={withLetter.includes(Number(environment.API_SITE_ID)) ? 'default' : 'numeric'}
      length={15}
      {...props}
      rules={{
        required: missingMessage,
        pattern: { value: alphaNumericRegex, message: invalidMessage },
      }}
      content="alphanumeric"
      fsClass="fs-mask"
    />
  );
}
