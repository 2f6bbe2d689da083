import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { COLOR } from '#/components/theme/colors';

export interface DotProps {
  /** Above 0 the dot is green, otherwise orange. */
  value?: number | null;
  size?: number;
  /** Style of the dot. Its colour only applies if `value` is missing. */
  dotStyle?: { color?: ColorValue };
  containerStyle?: StyleProp<ViewStyle>;
}

function colorOf(value: number | null, color: ColorValue = COLOR.TRANSPARENT_GREY): ColorValue {
  if (value === null) return color;
  return value > 0 ? COLOR.PIGMENT_GREEN : COLOR.ORANGE;
}

export function Dot({ value = null, size = 8, dotStyle, containerStyle }: DotProps) {
  const diameter = Math.round(size * 10) / 10;
  const side = Math.ceil(diameter * 1.2);
  return (
    <View testID="vw_small_dot" style={containerStyle}>
      <Svg testID="svg_small_dot" width={side} height={side}>
        <Circle
          cx={side / 2}
          cy={side / 2}
          r={diameter / 2}
          fill={colorOf(value, dotStyle?.color)}
        />
      </Svg>
    </View>
  );
}
