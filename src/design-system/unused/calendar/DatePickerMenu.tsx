import { StyleSheet, Text, View } from 'react-native';
import { DateFormat } from '#/constants';
import { optionList } from '#/design-system/components/dropdown/DropdownListItem';
import { Icon } from '#/design-system/components/Icon';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { useDayJS } from '#/hooks/ui/use-dayjs';
import { useToday } from '#/hooks/ui/use-today';
import { layoutDirection } from '#/platform/layout-direction';
import type { Day } from '#/utils/dates/month-grid';
import { centered, circle, shareOfRow, spacedRow, square } from '#/utils/viewport';
import { useCalendarGrid } from './use-calendar-grid';

const { colors, typography } = trevaloTheme;

export interface DateRange {
  from?: Date;
  /** Last day; undefined while only the first one is chosen. */
  to?: Date;
}

export type DatePickerMenuProps =
  | { type?: 'single'; selectedDate?: Date; setSelectedDate: (date: Date) => void }
  | { type: 'range'; selectedRange?: DateRange; setSelectedRange: (range: DateRange) => void };

const dayNames = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];

/** Returns the range after a press on another day. */
export function extendRange({ from, to }: DateRange, day: Date): DateRange {
  if (!from || to) return { from: day };
  return day < from ? { from: day, to: from } : { from, to: day };
}

/**
 * A month in which a day or a range of days can be selected. The parent component keeps the
 * selection.
 */
export function DatePickerMenu(props: DatePickerMenuProps) {
  const range: DateRange =
    props.type === 'range' ? (props.selectedRange ?? {}) : { from: props.selectedDate };
  const { month, daysArray, changeMonth } = useCalendarGrid(range.from);
  const choose = (day: Day) => {
    switch (props.type) {
      case 'range':
        props.setSelectedRange(extendRange(range, day.toDate()));
        break;
      case 'single':
      case undefined:
        props.setSelectedDate(day.toDate());
    }
  };
  return (
    <View style={styles.panel}>
      <View style={styles.header}>
        <Stepper name="month" text={month.format('MMMM')} onStep={changeMonth} />
        <Stepper name="year" text={month.format('YYYY')} onStep={(by) => changeMonth(12 * by)} />
      </View>
      <View aria-hidden style={styles.week}>
        {dayNames.map((name) => (
          <Text key={name} style={[styles.cell, styles.dayName]}>
            {name}
          </Text>
        ))}
      </View>
      <View {...optionList} aria-label={month.format('MMMM YYYY')} style={styles.week}>
        {daysArray.map((day) => (
          <DayCell
            key={day.format(DateFormat.GGGG_MM_DD)}
            day={day}
            range={range}
            isOutside={!day.isSame(month, 'month')}
            onPress={() => choose(day)}
          />
        ))}
      </View>
    </View>
  );
}

function Stepper({
  name,
  text,
  onStep,
}: {
  name: string;
  text: string;
  onStep: (by: number) => void;
}) {
  const [back, forward] = layoutDirection.isRightToLeft() ? ['right', 'left'] : ['left', 'right'];
  return (
    <View style={styles.stepper}>
      <TouchableWrapper
        aria-label={`Previous ${name}`}
        onPress={() => onStep(-1)}
        style={styles.arrow}
      >
        <Icon name={`keyboard-arrow-${back}`} size="small" />
      </TouchableWrapper>
      <Text aria-live="polite" numberOfLines={1} style={styles.stepperText}>
        {text}
      </Text>
      <TouchableWrapper aria-label={`Next ${name}`} onPress={() => onStep(1)} style={styles.arrow}>
        <Icon name={`keyboard-arrow-${forward}`} size="small" />
      </TouchableWrapper>
    </View>
  );
}

interface DayCellProps {
  day: Day;
  range: DateRange;
  isOutside: boolean;
  onPress: () => void;
}

function DayCell({ day, range: { from, to }, isOutside, onPress }: DayCellProps) {
  const { dayjs } = useDayJS();
  const isToday = day.isSame(dayjs(useToday()), 'day');
  const isEnd = [from, to].some((end) => end && day.isSame(end, 'day'));
  const isInRange = Boolean(from && to && !day.isBefore(from, 'day') && !day.isAfter(to, 'day'));
  return (
    <TouchableWrapper
      aria-label={day.format('D MMMM YYYY')}
      aria-selected={isEnd || isInRange}
      role="option"
      onPress={onPress}
      style={[styles.cell, isInRange && styles.inRange]}
    >
      <View style={[styles.day, isEnd && styles.end]}>
        <Text
          style={[
            styles.number,
            isToday && styles.today,
            isOutside && styles.outside,
            isEnd && styles.endNumber,
          ]}
        >
          {day.date()}
        </Text>
        {isToday && <View style={styles.todayMark} />}
      </View>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 360,
    padding: 12,
    paddingTop: 4,
    borderRadius: 4,
    backgroundColor: colors.blue[50],
  },
  header: { flexDirection: 'row', marginBottom: 8 },
  stepper: { flex: 1, ...spacedRow },
  stepperText: { ...typography.smallBold, flexShrink: 1 },
  arrow: { ...centered, ...square(40) },
  week: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${shareOfRow(7)}%` },
  dayName: { ...typography.smallBold, textAlign: 'center' },
  inRange: { backgroundColor: colors.blue[400] },
  day: { ...centered, width: '100%', aspectRatio: 1 },
  end: { borderRadius: 4, backgroundColor: colors.primary[500] },
  number: { ...typography.smallRegular, color: colors.gray[800] },
  today: { ...typography.smallBold, color: colors.primary[500] },
  outside: { ...typography.smallRegular, color: colors.gray[500] },
  endNumber: { color: colors.blue[50] },
  todayMark: {
    position: 'absolute',
    bottom: 8,
    ...circle(4),
    backgroundColor: colors.primary[500],
  },
});
