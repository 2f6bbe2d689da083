import type { StyleProp, ViewStyle } from 'react-native';
import { ItemSeparator } from './ItemSeparator';

export function Divider({ dividerStyle }: { dividerStyle?: StyleProp<ViewStyle> }) {
  return <ItemSeparator style={dividerStyle} />;
}
