import type { ViewStyle } from 'react-native';
import { trevaloTheme } from '../../theme/themes';

export type CardState = 'default' | 'pressed' | 'selected' | 'disabled';

const { blue, primary } = trevaloTheme.colors;
const borders: Partial<Record<CardState, string>> = { pressed: blue[600], selected: primary[500] };

export function cardBorder(state: CardState = 'default'): ViewStyle {
  return { borderColor: borders[state] ?? blue[500] };
}
