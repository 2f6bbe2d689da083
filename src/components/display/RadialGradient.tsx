import { type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { color } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { fill, useViewportSize } from '#/utils/viewport';

interface Props {
  /** Colours from the centre outwards. */
  colors?: readonly string[];
  /** Position of each colour along the radius, 0 to 1. */
  stops?: readonly number[];
  center?: readonly number[];
  radius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const classic = {
  colors: [color._Modal_Gradient_Start, color._Modal_Gradient_Finish],
  stops: [0.1, 0.9],
};
const newDesign = { colors: [color._005CAE, color._0073da], stops: [0.4, 1] };

/** A background with a gradient that starts at a point. It fills its parent component. */
export function ReactRadialGradient({
  colors,
  stops,
  center = [],
  radius,
  style,
  children,
}: Props) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const width = useViewportSize().width;
  // SVG ids must be unique on a page.
  const id = useId();
  const look = isNewDesignEnabled ? newDesign : classic;
  const [x, y] = center.length === 2 ? center : [width / 2, width / 2];
  const points = stops ?? look.stops;
  return (
    <View style={[fill, style]}>
      {/* On phones, percentages don't include the padding of `style`, hence the extra view. */}
      <View style={StyleSheet.absoluteFill} aria-hidden>
        <Svg width="100%" height="100%">
          <Defs>
            <RadialGradient
              id={id}
              gradientUnits="userSpaceOnUse"
              cx={x}
              cy={y}
              r={radius ?? width}
            >
              {(colors ?? look.colors).map((stopColor, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: colours can repeat, and their order never changes
                <Stop key={index} offset={points[index] ?? 1} stopColor={stopColor} />
              ))}
            </RadialGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </View>
      {children}
    </View>
  );
}
