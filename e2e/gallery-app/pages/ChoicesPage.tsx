import { useState } from 'react';
import { Text } from '#/components/display/Text';
import { CheckBox } from '#/components/inputs/CheckBox';
import { RadioButton } from '#/components/inputs/RadioButton';
import { Switch } from '#/components/inputs/Switch';
import { Accordion } from '#/components/layout/Accordion';
import { ControlledTextCheckBox } from '#/components/unused/ControlledTextCheckBox';
import { TextCheckBox } from '#/components/unused/TextCheckBox';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { Sample } from './Sample';

const answer = { paddingBottom: 12 };
const payments = ['Cash on delivery', 'Credit', 'Card'];

export function ChoicesPage() {
  const [isChecked, setChecked] = useState(true);
  const [payment, setPayment] = useState(payments[0]);
  const { control } = useFieldForm({ defaultValues: { news: true } });
  const toggle = () => setChecked(!isChecked);
  return (
    <>
      <Sample name="CheckBox: with link, wrong, off">
        <CheckBox
          value={isChecked}
          onPress={toggle}
          onTextPress={toggle}
          onSubtitlePress={() => {}}
          title="I have read the"
          subTitle="terms and conditions"
          inlineSubtitleWithHyperLink
        />
        <CheckBox value={false} checkboxError title="This one is needed" />
        <CheckBox value iconDisabled title="This one is fixed" />
      </Sample>
      <Sample name="TextCheckBox: on, off, disabled; in a form">
        <TextCheckBox checked={isChecked} onPress={toggle} label="Beverages" />
        <TextCheckBox checked={!isChecked} onPress={toggle} label="Snacks" />
        <TextCheckBox disabled label="Frozen" />
        <ControlledTextCheckBox control={control} name="news" label="Send me news" />
      </Sample>
      <Sample name="RadioButton">
        {payments.map((name) => (
          <RadioButton
            key={name}
            title={name}
            value={name === payment}
            onPress={() => setPayment(name)}
            onTextPress={() => setPayment(name)}
          />
        ))}
        <RadioButton title="Cheque" subTitle="Not in your country" isShowDisableRadinButton />
      </Sample>
      <Sample name="Switch">
        <Switch aria-label="News by e-mail" value={isChecked} onPress={toggle} />
        <Switch aria-label="News by message" value={!isChecked} onPress={toggle} />
      </Sample>
      <Sample name="Accordion">
        <Accordion
          title="Where is my order?"
          showList
          Children={<Text style={answer}>On its way to you.</Text>}
        />
        <Accordion
          title="How do I earn points?"
          lastChild
          Children={<Text style={answer}>By ordering.</Text>}
        />
      </Sample>
    </>
  );
}
