import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Option, OptionId } from '#/design-system/components/dropdown/DropdownListItem';
import { Icon } from '#/design-system/components/Icon';
import { BandGradient } from '#/design-system/components/skeleton/band-gradient';
import { Tag } from '#/design-system/components/Tag';
import { TouchableWrapper } from '#/design-system/Touchable';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, shrink } from '#/utils/viewport';
import { FilterDropdownMenuList } from './FilterDropdownMenuList';

const { colors, spacing, typography } = trevaloTheme;

type SelectedOption = { id?: OptionId };

interface CommonProps {
  label?: string;
  options?: readonly Option[];
  showSearch?: boolean;
  /** Heading of a menu for one choice. */
  header?: string;
  separator?: boolean;
  disabled?: boolean;
  skeleton?: boolean;
  isDark?: boolean;
}

interface SingleFilterProps extends CommonProps {
  selection?: 'single';
  value?: SelectedOption;
  /** Called with an empty string when the selection is cleared. */
  onChange?: (id: OptionId) => void;
}

interface MultipleFilterProps extends CommonProps {
  selection: 'multiple';
  value?: readonly SelectedOption[];
  /** Called with the ids, separated by commas. */
  onChange?: (ids: string) => void;
}

export type FilterProps = SingleFilterProps | MultipleFilterProps;

/** Returns undefined if the value doesn't fit the selection, which then stays as it is. */
function getSelectedIds({ selection, value }: FilterProps): OptionId[] | undefined {
  if (!value || Array.isArray(value) !== (selection === 'multiple')) return undefined;
  if (selection === 'multiple') return value.flatMap(({ id }) => id || []);
  const { id } = value as SelectedOption;
  return id === undefined ? [] : [id];
}

interface ChipState {
  isOpen: boolean;
  hasChoice: boolean;
  disabled: boolean;
  isDark: boolean;
}

function getBorderColor({ hasChoice, disabled, isDark }: ChipState): string {
  if (hasChoice) return colors.primary[500];
  if (isDark) return colors.gray[800];
  return disabled ? colors.gray[150] : colors.blue[500];
}

function getBackgroundColor({ isOpen, hasChoice, disabled, isDark }: ChipState): string {
  if (isOpen) return colors.blue[300];
  if (disabled) return colors.blue[50];
  if (isDark) return colors.gray[800];
  return hasChoice ? colors.blue[300] : colors.blue[200];
}

/** A chip that opens a menu below it and shows the selected options. */
export function Filter(props: FilterProps) {
  const { label, options = [], showSearch, header, separator } = props;
  const { disabled = false, skeleton = false, isDark = false } = props;
  const [isOpen, setOpen] = useState(false);
  const [prevProps, setPrevProps] = useState(props);
  const [ids, setIds] = useState(() => getSelectedIds(props) ?? []);
  if (prevProps.value !== props.value || prevProps.selection !== props.selection) {
    setPrevProps(props);
    setIds(getSelectedIds(props) ?? ids);
  }

  const choose = (next: OptionId[]) => {
    setIds(next);
    const chosen = options.filter(({ id }) => next.includes(id)).map(({ id }) => id);
    if (props.selection === 'multiple') props.onChange?.(chosen.join(','));
    else props.onChange?.(chosen[0] ?? '');
  };
  const toggle = () => setOpen(!isOpen);
  const chipState = { isOpen, hasChoice: ids.length > 0, disabled, isDark };
  const hasSeveral = props.selection === 'multiple' && chipState.hasChoice;
  const chosen = options.find(({ id }) => id === ids[0]);
  const menu = { options, showSearch, separator, isDark };
  // On the dark chip the usual blue can't be read.
  const labelColor = isDark && !isOpen ? colors.blue[50] : colors.primary[500];

  return (
    <View style={styles.column}>
      {skeleton ? (
        <View aria-hidden style={styles.skeleton}>
          <BandGradient />
        </View>
      ) : (
        <View
          style={[
            styles.pill,
            {
              borderColor: getBorderColor(chipState),
              backgroundColor: getBackgroundColor(chipState),
            },
            disabled && styles.off,
          ]}
        >
          <TouchableWrapper
            aria-expanded={isOpen}
            disabled={disabled}
            onPress={toggle}
            hitSlop={8}
            style={[styles.label, disabled && styles.off]}
          >
            <Text
              style={[
                chipState.hasChoice ? typography.smallBold : typography.smallRegular,
                shrink,
                { color: disabled ? colors.gray[300] : labelColor },
              ]}
            >
              {chosen?.label ?? (hasSeveral ? '' : label)}
            </Text>
            <Icon
              name="arrow-drop-down"
              size="small"
              color={disabled ? colors.gray[300] : labelColor}
            />
          </TouchableWrapper>
          {props.selection === 'multiple' && ids.length > 1 && (
            <Tag
              text={`+${ids.length - 1}`}
              isRemovable
              state="default"
              containerStyle={styles.tag}
              onRemove={() => choose([])}
            />
          )}
        </View>
      )}
      {isOpen &&
        (props.selection === 'multiple' ? (
          <FilterDropdownMenuList
            {...menu}
            selection="multiple"
            selectIds={ids}
            handleSelectIds={choose}
            toggleDropdown={toggle}
          />
        ) : (
          <FilterDropdownMenuList
            {...menu}
            selection="single"
            header={header}
            selectId={ids[0]}
            handleSelectId={(id) => choose(id ? [id] : [])}
          />
        ))}
    </View>
  );
}

const row = { ...centeredRow, gap: 4 } as const;

const styles = StyleSheet.create({
  // The chip stays as high as without the tag.
  tag: { alignSelf: 'center', marginVertical: -1 },
  column: { alignItems: 'flex-start', gap: 4, maxWidth: '100%' },
  pill: {
    ...row,
    maxWidth: '100%',
    minHeight: 40,
    paddingHorizontal: spacing.spacing16,
    paddingVertical: spacing.spacing8,
    borderWidth: 1,
    borderRadius: 24,
  },
  skeleton: { width: 88, height: 40, borderRadius: 20, overflow: 'hidden' },
  off: { opacity: 0.5 },
  label: { ...row, flexShrink: 1 },
});
