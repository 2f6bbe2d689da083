import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { G, Path, Text as SvgText } from 'react-native-svg';
import { useNativeDriver } from '#/components/popups/SlideUp';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProSemiBold } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';

export interface WheelSegment {
  point: number;
  color?: string;
  text: string;
}

export interface WheelHandle {
  /**
   * Spins the wheel until the segment is under the pointer. Resolves to false if it couldn't get
   * there.
   */
  spinTo(index: number): Promise<boolean>;
}

interface WheelOfFortuneProps {
  ref?: Ref<WheelHandle>;
  /** The segments clockwise, from the top. */
  data: readonly WheelSegment[];
  width: number;
  /** Duration of a spin in milliseconds. */
  duration: number;
  /** Accessibility label of the wheel. */
  label: string;
}

/**
 * Half the side length of the square in which the wheel is rendered, with its centre in the middle.
 */
const half = 100;
const radius = 92;

/**
 * The wheel stops this many degrees past the middle of a segment, as if it had just flicked the
 * pointer.
 */
const overrun = 5;

/** Returns the path of one of `count` equal segments, with its middle at the top. */
function getSegmentPath(count: number): string {
  if (count === 1) return `M0 ${-radius}a${radius} ${radius} 0 1 1 -.01 0z`;
  const angle = Math.PI / count;
  const [x, y] = [radius * Math.sin(angle), -radius * Math.cos(angle)];
  return `M0 0L${-x} ${y}A${radius} ${radius} 0 0 1 ${x} ${y}z`;
}

/** Width of an average letter, as a share of the font size. */
const letterWidth = 0.5;
/** Share of a segment's width that its text may take. */
const maxTextShare = 0.86;

interface TextPosition {
  /** Number of segments. */
  count: number;
  /** Distance above the centre of the wheel. */
  height: number;
  maxFontSize: number;
}

/** Returns the largest font size at which a text fits between the sides of its segment. */
function getFontSize(text: string, { count, height, maxFontSize }: TextPosition): number {
  const segmentWidth = 2 * height * Math.tan(Math.PI / count);
  // One or two segments have no sides beside their text.
  const room = count < 3 ? height : segmentWidth * maxTextShare;
  return Math.min(maxFontSize, room / Math.max(1, text.length * letterWidth));
}

/** A wheel with coloured segments. The parent component chooses where it stops. */
export function WheelOfFortune({ ref, data, width, duration, label }: WheelOfFortuneProps) {
  const [angle] = useState(() => new Animated.Value(0));
  const step = 360 / Math.max(1, data.length);

  useEffect(() => () => angle.stopAnimation(), [angle]);
  useImperativeHandle(ref, () => ({
    spinTo: (index) =>
      new Promise((resolve) => {
        angle.setValue(0);
        const turns = 1 + duration / 1_000;
        Animated.timing(angle, {
          toValue: 360 * turns + overrun - index * step,
          duration,
          useNativeDriver,
        }).start(({ finished }) => resolve(finished));
      }),
  }));

  const rotate = angle.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  return (
    <View
      role="img"
      aria-label={label}
      style={[styles.frame, { width, height: width, marginTop: width / 8 }]}
      testID="vw_wheel_of_fortune"
    >
      <View style={StyleSheet.absoluteFill}>
        <appImages.Wheel_SuperFast width={width} height={width} />
      </View>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
        <Segments data={data} />
      </Animated.View>
      <Pointer angle={angle} step={step} width={width / 9} />
    </View>
  );
}

function Segments({ data }: Pick<WheelOfFortuneProps, 'data'>) {
  const count = data.length;
  const path = getSegmentPath(count);
  return (
    <Svg width="100%" height="100%" viewBox={`${-half} ${-half} ${2 * half} ${2 * half}`}>
      {data.map(({ color: fill, point, text }, index) => {
        const value = String(point);
        return (
          <G
            // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes
            key={index}
            transform={`rotate(${(index * 360) / count})`}
          >
            <Path d={path} fill={fill} stroke={color._WHITE} strokeWidth={1.5} />
            <SvgText
              y={-66}
              fill={color._WHITE}
              textAnchor="middle"
              fontFamily={SourceSansProBold}
              fontSize={getFontSize(value, { count, height: 66, maxFontSize: 18 })}
            >
              {value}
            </SvgText>
            <SvgText
              y={-54}
              fill={color._WHITE}
              textAnchor="middle"
              fontFamily={SourceSansProSemiBold}
              fontSize={getFontSize(text, { count, height: 54, maxFontSize: 9 })}
            >
              {text}
            </SvgText>
          </G>
        );
      })}
    </Svg>
  );
}

/**
 * Pointer that the edge of each passing segment flicks. It has swung back by the segment's middle.
 */
function Pointer({ angle, step, width }: { angle: Animated.Value; step: number; width: number }) {
  const position = Animated.modulo(Animated.divide(Animated.subtract(angle, step / 2), step), 1);
  const rotate = position.interpolate({
    inputRange: [0, 0.0001, 0.5, 1],
    outputRange: ['0deg', '-35deg', '0deg', '0deg'],
  });
  return (
    <Animated.View style={[styles.pointer, { top: -width / 2, transform: [{ rotate }] }]}>
      <appImages.knob width={width} height={width * 1.3} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', alignItems: 'center' },
  pointer: { transformOrigin: 'top' },
});
