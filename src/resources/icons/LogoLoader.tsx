import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { AppSign } from './AppSign';
import { ink, type PictureProps } from './picture';
import { Rotating } from './turning';

/** A loader: the app's logo in a rotating ring. */
export function LogoLoader({ width = 160, height = 160, style, testID, label }: PictureProps) {
  return (
    <View
      testID={testID}
      role={label ? 'progressbar' : undefined}
      aria-label={label}
      style={[styles.frame, { width, height }, style]}
    >
      <View style={StyleSheet.absoluteFill}>
        <Rotating>
          <Svg width="100%" height="100%" viewBox="0 0 100 100">
            <Circle cx={50} cy={50} r={37} fill="none" stroke={ink.sky} strokeWidth={4} />
            <Circle
              cx={50}
              cy={50}
              r={37}
              fill="none"
              stroke={ink.blue}
              strokeWidth={4}
              strokeLinecap="round"
              strokeDasharray="60 400"
            />
          </Svg>
        </Rotating>
      </View>
      <AppSign width="40%" height="40%" />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
});
