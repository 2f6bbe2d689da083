import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '#/design-system/components/Icon';
import { Label } from '#/design-system/components/Label';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { useDayJS } from '#/hooks/ui/use-dayjs';
import { spacedRow, thinBorder } from '#/utils/viewport';
import { DatePickerMenu, type DateRange } from './DatePickerMenu';

const { colors, colorTokens, spacing, typography } = trevaloTheme;

interface FieldProps {
  label?: string;
  required?: boolean;
  placeholder?: string;
  helperText?: string;
  disabled?: boolean;
}

export interface DatePickerProps extends FieldProps {
  value?: Date;
  onChange: (date: Date) => void;
}

/** A field that opens a calendar for one day. */
export function DatePicker({ value, onChange, ...field }: DatePickerProps) {
  const { dayjs } = useDayJS();
  return (
    <DateField {...field} text={value && dayjs(value).format('D MMM YYYY')}>
      {(close) => (
        <DatePickerMenu
          selectedDate={value}
          setSelectedDate={(date) => {
            onChange(date);
            close();
          }}
        />
      )}
    </DateField>
  );
}

export interface DateRangePickerProps extends FieldProps {
  value?: DateRange;
  onChange: (range: DateRange) => void;
}

/** A field that opens a calendar for a first and a last day. */
export function DateRangePicker({ value = {}, onChange, ...field }: DateRangePickerProps) {
  const { dayjs } = useDayJS();
  const days = [value.from, value.to].flatMap((day) => day ?? []);
  const text = days.map((day) => dayjs(day).format('D MMM YYYY')).join(' – ');
  return (
    <DateField {...field} text={text}>
      {(close) => (
        <DatePickerMenu
          type="range"
          selectedRange={value}
          setSelectedRange={(range) => {
            onChange(range);
            if (range.to) close();
          }}
        />
      )}
    </DateField>
  );
}

function DateField({
  label,
  required,
  placeholder = 'Choose a date',
  helperText,
  disabled = false,
  text,
  children,
}: FieldProps & { text?: string; children: (close: () => void) => ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.column}>
      <Label label={label} required={required} disabled={disabled} />
      <TouchableWrapper
        aria-label={[label, text || placeholder].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={() => setOpen(!isOpen)}
        hitSlop={2}
        style={[styles.box, isOpen && styles.openBox, disabled && styles.offBox]}
      >
        <Text style={[styles.text, !text && styles.placeholder, disabled && styles.offText]}>
          {text || placeholder}
        </Text>
        <Icon name="calendar-today" size="xSmall" color="#3A3A3A" disabled={disabled} />
      </TouchableWrapper>
      {!!helperText && <Text style={styles.hint}>{helperText}</Text>}
      {isOpen && children(() => setOpen(false))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  box: {
    ...spacedRow,
    gap: spacing.spacing8,
    width: 296,
    maxWidth: '100%',
    minHeight: 40,
    paddingHorizontal: 10,
    ...thinBorder(colorTokens.interaction.colorInteractionFormBorder),
    borderRadius: 4,
    backgroundColor: colors.blue[50],
  },
  openBox: { borderColor: colorTokens.interaction.colorInteractionFormBorderHover },
  offBox: { backgroundColor: colors.gray[150] },
  text: { ...typography.bodyRegular, flexShrink: 1, color: colors.gray[700] },
  placeholder: { color: colors.gray[500] },
  offText: { color: colors.gray[300] },
  hint: {
    ...typography.xSmallMedium,
    alignSelf: 'flex-start',
    marginTop: spacing.spacing8,
    color: colors.gray[500],
  },
});
