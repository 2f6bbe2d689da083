import { StyleSheet, TextInput, View } from 'react-native';
import { type Theme, useTheme } from '#/design-system/theme/themes';
import { spacedRow } from '#/utils/viewport';

export interface InputItemProps {
  placeholder?: string;
  onUpdate?: (text: string) => void;
  readonly?: boolean;
  error?: boolean;
  isDark?: boolean;
}

function borderColor({ colors }: Theme, error: boolean, isDark: boolean): string {
  if (error) return colors.red[500];
  return isDark ? colors.gray[150] : colors.gray[200];
}

/** A single-line field with a border that keeps its text itself. */
export function InputItem({
  placeholder,
  onUpdate,
  readonly = false,
  error = false,
  isDark = false,
}: InputItemProps) {
  const theme = useTheme(isDark);
  return (
    <View style={[styles.frame, { borderColor: borderColor(theme, error, isDark) }]}>
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={theme.colors.gray[500]}
        editable={!readonly}
        onChangeText={onUpdate}
        style={[styles.input, { color: isDark ? theme.colors.blue[50] : theme.colors.gray[700] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    ...spacedRow,
    width: '100%',
    minHeight: 44,
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
  },
  input: { flex: 1, padding: 0 },
});
