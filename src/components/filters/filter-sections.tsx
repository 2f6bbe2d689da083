import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { SettingNotificationCard } from '#/components/inputs/SettingNotificationCard';
import { Accordion } from '#/components/layout/Accordion';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { FilterElement } from '#/constants';
import type { FilterUpdate } from '#/hooks/ui/multi-filter';
import type { Markings } from '#/hooks/ui/use-calendar';
import type { TranslationResult } from '#/i18n/translation';
import { widthPercent } from '#/utils/viewport';
import { DateFilter } from './DateFilter';
import { FilterItemRows } from './FilterItemRow';
import { FilterSortingItem } from './FilterSortingItem';

export interface FilterListContentProps {
  filterArray?: readonly (FilterElement | null | undefined)[];
  updateFilterArray: (update: FilterUpdate) => void;
  /** Required if sections can be expanded and collapsed. */
  onToggleExpand?: (index: number) => void;
  /** False renders the options without a section title. */
  showAccordion?: boolean;
  translate?: TranslationResult['CalendarTranslation'];
  filterContentStyle?: StyleProp<ViewStyle>;
  seperatorStyle?: StyleProp<ViewStyle>;
  /** Applies without `showAccordion` only. */
  seeMoreTitleStyle?: StyleProp<TextStyle>;
}

interface SectionProps extends Omit<FilterListContentProps, 'filterArray' | 'updateFilterArray'> {
  section: FilterElement;
  index: number;
  isOnly: boolean;
  isLast: boolean;
  update: (change: Omit<FilterUpdate, 'index' | 'type'>) => void;
}

function SectionAccordion({
  section: { title, expanded },
  index,
  isLast,
  onToggleExpand,
  filterContentStyle,
  seperatorStyle,
  withoutHeader = false,
  children,
}: SectionProps & { withoutHeader?: boolean; children: ReactNode }) {
  return (
    <Accordion
      title={title}
      removeHeader={withoutHeader}
      // The line at the top of the footer follows.
      lastChild={isLast}
      // A section without a header can't be expanded by the user.
      showListState={expanded || withoutHeader}
      toggleExpand={() => onToggleExpand?.(index)}
      titleStyle={styles.title}
      iconRight={styles.icon}
      containerStyle={[styles.section, filterContentStyle]}
      seperatorStyle={[styles.separator, seperatorStyle]}
      answerRow={styles.body}
      Children={children}
      testID={`accordion_${index}`}
    />
  );
}

function RadioSection(props: SectionProps) {
  const { section, update, showAccordion = true, filterContentStyle, seeMoreTitleStyle } = props;
  const options = (
    <FilterSortingItem
      optionArr={section.list}
      sortedOptionValue={section.selected}
      handleSortOptionChange={(item) => update({ item })}
      additionalUnchekBtnHeight={showAccordion}
      seeMoreTitleStyle={!showAccordion && seeMoreTitleStyle}
    />
  );
  if (showAccordion) return <SectionAccordion {...props}>{options}</SectionAccordion>;
  return <View style={[styles.section, styles.flat, filterContentStyle]}>{options}</View>;
}

function CheckboxSection(props: SectionProps) {
  const { section, update, isOnly } = props;
  return (
    <SectionAccordion {...props} withoutHeader={isOnly}>
      <FilterItemRows
        items={section.list}
        handleCheckBoxClick={(_parentId, item) => update({ item })}
      />
    </SectionAccordion>
  );
}

function SwitchSection(props: SectionProps) {
  const { section, update } = props;
  return (
    <SectionAccordion {...props}>
      {section.list.map((item) => (
        <SettingNotificationCard
          key={item.id}
          title={item.title}
          description={item.desc}
          isSwitchEnabled={item.isSelected}
          onPress={() => update({ item })}
          testID={`vw_${item.title}_switch_btn_${item.isSelected ? 'on' : 'off'}`}
        />
      ))}
    </SectionAccordion>
  );
}

function CalendarSection(props: SectionProps) {
  const { section, update, translate } = props;
  const { list, selected, startDate, endDate, period } = section;
  return (
    <SectionAccordion {...props}>
      <DateFilter
        filterOptionArr={list}
        selectedIndex={typeof selected === 'number' ? selected : -1}
        onPressRadio={(position) => update({ item: list[position] })}
        startDate={startDate}
        endDate={endDate}
        periodCal={period as Markings | undefined}
        calendarTranslation={translate}
        onApplyDateFilter={(start, end, marked) =>
          update({ startDate: start, endDate: end, period: marked })
        }
      />
    </SectionAccordion>
  );
}

const sections: Partial<Record<string, ComponentType<SectionProps>>> = {
  radio: RadioSection,
  calendar: CalendarSection,
  checkbox: CheckboxSection,
  switchButton: SwitchSection,
};

/** The sections of a filter sheet, each rendered according to its type. */
export function FilterListContent({
  filterArray = [],
  updateFilterArray,
  ...rest
}: FilterListContentProps) {
  return filterArray.map((section, index) => {
    const Section = section?.enabled && sections[section.type];
    if (!Section) return null;
    return (
      <Section
        // biome-ignore lint/suspicious/noArrayIndexKey: sections are identified by their index
        key={index}
        {...rest}
        section={section}
        index={index}
        isOnly={filterArray.length === 1}
        isLast={index === filterArray.length - 1}
        update={(change) => updateFilterArray({ index, type: section.type, ...change })}
      />
    );
  });
}

const styles = StyleSheet.create({
  section: { marginHorizontal: widthPercent(5) },
  flat: { paddingVertical: widthPercent(4) },
  title: typography('NotoSansSemiBold', 4, COLOR.PRIMARY_TEXT),
  icon: { fontSize: widthPercent(6), color: COLOR.PRIMARY_BLUE },
  separator: { borderBottomColor: COLOR.MIST_GRAY },
  body: { paddingBottom: widthPercent(4) },
});
