import { useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { ControlledDropdownPicker } from '#/components/inputs/ControlledDropdownPicker';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import { ControlledDatePicker, DatePicker } from '#/components/inputs/DatePicker';
import { Dropdown } from '#/components/inputs/Dropdown';
import { InputField } from '#/components/inputs/InputField';
import { TextArea } from '#/components/inputs/TextArea';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { emailRegex } from '#/hooks/forms/validation';
import type { DateRecord } from '#/hooks/ui/use-calendar';
import { useTranslate } from '#/i18n/use-translate';
import { Sample } from './Sample';

interface Values {
  email: string;
  phone: string;
  birth: DateRecord;
  reason: (typeof reasons)[number] | null;
}

const reasons = [
  { label: 'The delivery came late', value: 'late' },
  { label: 'Something was missing or damaged', value: 'missing' },
  { label: 'Another reason', value: 'other' },
];

export function FormsPage() {
  const { CalendarTranslation } = useTranslate();
  const [reason, setReason] = useState(reasons[0]);
  const [text, setText] = useState('Corner shop');
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const { control, handleSubmit } = useFieldForm<Values>({
    defaultValues: { email: '', phone: '', birth: {}, reason: null },
  });
  return (
    <>
      <Sample name="InputField: plain, with hint, wrong, read only, pressed">
        <InputField title="Name of the store" value={text} onChangeText={setText} />
        <InputField
          title="Order note"
          placeholder="Leave it at the back door"
          subTitle="The driver reads this"
          multiline
          highlightInputField
          value={text}
          onChangeText={setText}
        />
        <InputField
          title="Customer number"
          keyboardType="numeric"
          value="12"
          isError
          isRight
          isShowErrorIcon
          errorMessage="This number has 10 digits. You find it on every invoice."
          onErrorIconClick={() => {}}
        />
        <InputField title="Points of this store" value="1,250" readOnly />
        <InputField
          title="Date of birth"
          placeholder="DD/MM/YYYY"
          clickable
          onPressTextInput={() => setText('Pressed')}
          leftIcon="calendar-outline"
          leftIconType={Icon.Types.MaterialCommunityIcons}
        />
      </Sample>
      <Sample name="In a form, with rules">
        <ControlledInputField
          control={control}
          name="email"
          title="E-mail"
          placeholder="you@example.com"
          keyboardType="email-address"
          autoCapitalize="none"
          rules={{
            required: { value: true, message: 'Please enter your e-mail address' },
            pattern: { value: emailRegex, message: 'This is no e-mail address' },
          }}
          isRight
        />
        <ControlledDropdownPicker
          control={control}
          name="reason"
          label="Reason"
          placeholder="Choose one"
          modalTitle="Why are you writing?"
          showCloseIcon
          items={reasons}
          rules={{ required: { value: true, message: 'Please choose a reason' } }}
          testID="reason"
        />
        <Button title="Send" onPress={() => handleSubmit(() => {})()} />
      </Sample>
      <Sample name="DatePicker: in a form, a period, wrong">
        <ControlledDatePicker
          control={control}
          name="birth"
          type={DatePicker.Types.SINGLE}
          title="Day of birth"
          placeholder="DD/MM/YYYY"
          modalTitle="Choose the day"
          translate={CalendarTranslation}
          fsClass="fs-mask"
        />
        <DatePicker
          type={DatePicker.Types.MULTIPLE}
          title="Closed"
          dateObject={{ start: '2026-02-01', end: '2026-02-15' }}
          translate={CalendarTranslation}
        />
        <DatePicker
          type={DatePicker.Types.SINGLE}
          title="Delivery"
          placeholder="DD/MM/YYYY"
          dateObject={{}}
          isError
          errorMessage="Choose a day"
          translate={CalendarTranslation}
        />
      </Sample>
      <Sample name="Dropdown, TextArea">
        <Dropdown
          data={reasons}
          selectedValue={reason}
          onChangeText={setReason}
          isShowSelectedValue
          testID="reasons"
        />
        <Dropdown data={reasons} placeholder="Choose one" errorMessage="Please choose a reason" />
        <TextArea label="What happened?" placeholder="Tell us more" length={500} />
      </Sample>
      <Sample name="Password and its confirmation">
        <InputField
          title="Password"
          secureTextEntry
          isRight
          value={password}
          onChangeText={setPassword}
          requirePasswordSpecialCharacter
          passwordHelp={{ enable: true, username: 'maria@example.com', password: confirmation }}
        />
        <InputField
          title="Password, once more"
          secureTextEntry
          isRight
          value={confirmation}
          onChangeText={setConfirmation}
          passwordType={InputField.PasswordType.ConfirmPassword}
          passwordHelp={{ enable: true, password }}
        />
      </Sample>
    </>
  );
}
