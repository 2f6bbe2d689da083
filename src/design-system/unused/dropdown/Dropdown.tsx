import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ButtonIcon } from '#/design-system/components/ButtonIcon';
import {
  DropdownListItem,
  ItemType,
  optionList,
} from '#/design-system/components/dropdown/DropdownListItem';
import { FieldBox, type FieldTouch } from '#/design-system/components/fields/FieldBox';
import { Icon } from '#/design-system/components/Icon';
import { Tag } from '#/design-system/components/Tag';
import { trevaloTheme, useTheme } from '#/design-system/theme/themes';
import { useTimer } from '#/hooks/ui/use-timer';
import { centeredRow, spacedRow } from '#/utils/viewport';
import { FieldSkeleton } from '../fields/FieldSkeleton';
import { findOptions } from './find-options';

const { elevation, spacing, typography } = trevaloTheme;

export interface DropdownOption {
  /** Distinguishes options with the same label. */
  id?: string | number;
  label: string;
}

export interface DropdownProps {
  childList?: readonly DropdownOption[];
  selection?: 'single' | 'multiple';
  value?: DropdownOption | readonly DropdownOption[];
  /** Called with all selected options. */
  onChangeValue?: (options: DropdownOption[]) => void;
  label?: string;
  required?: boolean;
  placeholder?: string;
  helperText?: string;
  state?: 'default' | 'error' | 'disabled' | 'readonly' | 'skeleton';
  isDark?: boolean;
}

const keyOf = ({ id, label }: DropdownOption) => id ?? label;

/** Milliseconds that the focus takes to move from the field to the list, or that a press takes. */
const blurDelayMs = 200;

/**
 * Closes an open list when neither the field nor the list has the focus. The typed text is only
 * cleared then: if the list grew during a press, the press would be lost.
 */
function useOpenList() {
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState<string>();
  const timer = useTimer();

  const open = () => {
    timer.cancel();
    setOpen(true);
  };
  const close = () => {
    timer.cancel();
    setOpen(false);
    setTyped(undefined);
  };
  const closeSoon = () => timer.start(close, blurDelayMs);
  return { isOpen, typed, setTyped, open, close, closeSoon, keepOpen: timer.cancel };
}

/** A field that opens a list of options, which is filtered while the user types. */
export function Dropdown({
  childList = [],
  selection = 'single',
  value,
  onChangeValue,
  label,
  required = false,
  placeholder,
  helperText,
  state = 'default',
  isDark = false,
}: DropdownProps) {
  const { colors, colorTokens } = useTheme(isDark);
  const list = useOpenList();
  const [prevValue, setPrevValue] = useState(value);
  const [chosen, setChosen] = useState(() => [value ?? []].flat() as DropdownOption[]);
  if (prevValue !== value) {
    setPrevValue(value);
    setChosen([value ?? []].flat() as DropdownOption[]);
  }
  if (state === 'skeleton') return <FieldSkeleton />;

  const isMultiple = selection === 'multiple';
  const isDisabled = state === 'disabled';
  const isFixed = isDisabled || state === 'readonly';
  const hasError = state === 'error';
  const strong = isDisabled ? colors.gray[300] : colors.gray[700];
  const weak = isDisabled ? colors.gray[300] : colors.gray[500];
  const { interaction, feedback } = colorTokens;
  const getBorderColor = ({ isPressed, isFocused }: FieldTouch) => {
    if (isPressed) return interaction.colorInteractionFormBorderHover;
    if (isFocused || list.isOpen) return interaction.colorInteractionFocus;
    return hasError
      ? feedback.colorFeedbackErrorHighContrast
      : interaction.colorInteractionFormBorder;
  };
  const isChosen = (option: DropdownOption) =>
    chosen.some((other) => keyOf(other) === keyOf(option));
  const change = (next: DropdownOption[]) => {
    setChosen(next);
    onChangeValue?.(next);
  };
  const pick = (option: DropdownOption) => {
    if (isMultiple) {
      const rest = chosen.filter((other) => keyOf(other) !== keyOf(option));
      return change(isChosen(option) ? rest : [...chosen, option]);
    }
    list.close();
    change([option]);
  };

  return (
    <View style={[styles.column, list.isOpen && styles.above]}>
      {!!(label || required) && (
        <View style={styles.ends}>
          <Text style={[styles.label, { color: strong }]}>{label}</Text>
          {required && <Text style={[styles.hint, { color: weak }]}>*Required</Text>}
        </View>
      )}
      <View style={styles.above}>
        <FieldBox
          role="combobox"
          aria-label={label ?? placeholder}
          aria-expanded={list.isOpen}
          placeholder={placeholder}
          value={list.typed ?? chosen[0]?.label}
          onChangeText={(text) => {
            list.setTyped(text);
            list.open();
          }}
          disabled={isDisabled}
          editable={!isFixed}
          getBorderColor={getBorderColor}
          onFocusChange={(isFocused) => {
            if (isFocused) list.open();
            else list.closeSoon();
          }}
          boxStyle={isFixed && { backgroundColor: colors.gray[150] }}
        >
          {isMultiple && chosen.length > 1 && (
            <Tag
              text={`+${chosen.length}`}
              state="default"
              containerStyle={styles.tag}
              isRemovable={!isFixed}
              onRemove={() => change([])}
            />
          )}
          <ButtonIcon
            icon="arrow-drop-down"
            label={list.isOpen ? 'Close the list' : 'Open the list'}
            type="naked"
            size="medium"
            color={isFixed ? colors.gray[300] : colors.gray[700]}
            disabled={isFixed}
            onPress={() => (list.isOpen ? list.close() : list.open())}
          />
        </FieldBox>
        {list.isOpen && !isFixed && (
          <View
            {...(isMultiple ? { role: 'group' } : optionList)}
            aria-label={label ?? placeholder ?? 'Options'}
            onFocus={list.keepOpen}
            onBlur={list.closeSoon}
            style={[styles.panel, { backgroundColor: colors.blue[50] }]}
          >
            <ScrollView keyboardShouldPersistTaps="handled">
              {findOptions(childList, list.typed ?? '').map((option) =>
                isMultiple ? (
                  <DropdownListItem
                    key={keyOf(option)}
                    type={ItemType.CHECKBOX}
                    text={option.label}
                    checked={isChosen(option)}
                    onUpdate={() => pick(option)}
                  />
                ) : (
                  <DropdownListItem
                    key={keyOf(option)}
                    text={option.label}
                    leadingIcon={isChosen(option)}
                    onPress={() => pick(option)}
                  />
                ),
              )}
            </ScrollView>
          </View>
        )}
      </View>
      {!!helperText && (
        <View style={styles.line}>
          <Icon name="error-outline" size="small" color={hasError ? colors.red[500] : strong} />
          <Text style={[styles.hint, { color: hasError ? colors.red[500] : weak }]}>
            {helperText}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { alignSelf: 'center' },
  column: { width: 296, maxWidth: '100%', gap: spacing.spacing8 },
  // Keeps the open list above the content after the field.
  above: { zIndex: 1 },
  ends: { ...spacedRow, gap: 8 },
  line: { ...centeredRow, gap: spacing.spacing4 },
  label: { ...typography.smallRegular, flexShrink: 1 },
  hint: { ...typography.xSmallMedium, flexShrink: 1 },
  panel: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    maxHeight: 220,
    marginTop: 4,
    borderRadius: 4,
    zIndex: 99,
    ...elevation.elevation03,
  },
});
