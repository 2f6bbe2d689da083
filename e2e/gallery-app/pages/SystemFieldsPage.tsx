import { useState } from 'react';
import { View } from 'react-native';
import { DatePicker, DateRangePicker } from '#/design-system/unused/calendar/DateField';
import { DatePickerMenu, type DateRange } from '#/design-system/unused/calendar/DatePickerMenu';
import { Dropdown } from '#/design-system/unused/dropdown/Dropdown';
import { Filter } from '#/design-system/unused/dropdown/Filter';
import { FileUpload } from '#/design-system/unused/FileUpload';
import { Counter } from '#/design-system/unused/fields/Counter';
import { TextInput } from '#/design-system/unused/fields/TextInput';
import { Slider } from '#/design-system/unused/slider/Slider';
import { Sample } from './Sample';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
const options = ['Beverages', 'Snacks', 'Frozen', 'Bread'].map((label, index) => ({
  id: index + 1,
  label,
}));
const formatPrice = (value: number) => `$ ${value}`;

function Dates() {
  const [date, setDate] = useState<Date>();
  const [range, setRange] = useState<DateRange>({
    from: new Date(2026, 4, 5),
    to: new Date(2026, 4, 14),
  });
  return (
    <>
      <DatePicker label="First delivery" required value={date} onChange={setDate} />
      <DateRangePicker
        label="Holidays"
        value={range}
        onChange={setRange}
        helperText="Both included"
      />
      <DatePicker label="Last delivery" disabled onChange={setDate} />
      <DatePickerMenu type="range" selectedRange={range} setSelectedRange={setRange} />
    </>
  );
}

export function SystemFieldsPage() {
  const [name, setName] = useState('Corner shop');
  const [files, setFiles] = useState(['Licence.pdf', 'Lease of the shop, signed.pdf']);
  const inputProps = { value: name, onChangeText: setName, placeholder: 'Name of the store' };
  const remove = (position: number) => setFiles(files.filter((_, index) => index !== position));
  return (
    <>
      <Sample name="TextInput: plain, wrong, off, loading">
        <TextInput
          label="Store"
          required
          helperText="As on the sign"
          inputProps={inputProps}
          onCancelIconClick={() => setName('')}
        />
        <TextInput error helperText="Too short" inputProps={inputProps} />
        <TextInput label="Store" disabled inputProps={inputProps} />
        <TextInput showSkeleton />
      </Sample>
      <Sample name="Counter: medium, small, off, loading">
        <View style={row}>
          <Counter value={3} maxValue={10} label="Cases" />
          <Counter size="small" value={1} label="Bottles" />
          <Counter disabled value={2} label="Crates" />
          <Counter showSkeleton />
        </View>
      </Sample>
      <Sample name="Dropdown: one, several, wrong, fixed">
        <Dropdown label="Category" required placeholder="Choose one" childList={options} />
        <Dropdown
          label="Categories"
          selection="multiple"
          childList={options}
          value={options.slice(0, 2)}
          helperText="As many as you like"
        />
        <Dropdown label="Category" state="error" helperText="Please choose one" />
        <Dropdown label="Category" state="readonly" value={options[1]} />
      </Sample>
      <Sample name="Filter: one, several, off, loading">
        <Filter label="Category" options={options} showSearch header="Categories" separator />
        <Filter label="Categories" selection="multiple" options={options} showSearch />
        <View style={row}>
          <Filter label="Off" disabled />
          <Filter skeleton />
        </View>
      </Sample>
      <Sample name="Slider: range, one value, off">
        <Slider
          title="Price"
          labelLeading="$ 0"
          labelTrailing="$ 50"
          max={50}
          minRange={5}
          formatValueLabel={formatPrice}
          feedbackText="Per case"
        />
        <Slider title="Cases" type="single" max={10} />
        <Slider title="Points" disabled value={[20, 60]} />
      </Sample>
      <Sample name="DatePicker, DateRangePicker, DatePickerMenu">
        <Dates />
      </Sample>
      <Sample name="FileUpload: chosen, on its way, wrong">
        <FileUpload
          label="Papers"
          required
          variant="edit"
          description="PDF, up to 5 MB each"
          files={files}
          onDelete={remove}
        />
        <FileUpload variant="uploading" files={['Licence.pdf']} progressPerc={40} />
        <FileUpload type="image" feedbackType="error" feedbackText="The photo is too dark" />
      </Sample>
    </>
  );
}
