import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { centered, square, surface, widthPercent } from '#/utils/viewport';
import { Icon, type IconProps } from './Icon';

interface SectionCircleProps {
  /** Glyph in the circle; without one the circle is empty. */
  name?: string;
  iconType?: IconProps['type'];
  circleContainerStyle?: StyleProp<ViewStyle>;
  tickIconStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Shows the result of one of several steps. */
export function SectionCircle({
  name,
  iconType,
  circleContainerStyle,
  tickIconStyle,
  testID,
}: SectionCircleProps) {
  return (
    <View style={[styles.circle, circleContainerStyle]}>
      {Boolean(name) && (
        <Icon
          type={iconType}
          name={name}
          shouldReverse={false}
          testID={testID}
          style={[styles.icon, tickIconStyle]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    ...centered,
    ...square(widthPercent(5.66)),
    borderWidth: widthPercent(0.5),
    borderColor: color._Modal_Gradient_Finish,
    ...surface(color._Primary_Yellow, 3),
  },
  icon: { fontSize: widthPercent(4), color: color._C4CBD2 },
});
