import type { ComponentType, ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface PictureProps {
  /** Width of the picture; without it the width follows the height. */
  width?: DimensionValue;
  height?: DimensionValue;
  /** Style of the picture; a colour in it recolours pictures of one colour. */
  style?: StyleProp<TextStyle>;
  color?: string;
  fill?: string;
  resizeMode?: string;
  testID?: string;
  /** What a screen reader says. Without it the picture is a decoration. */
  label?: string;
}

/** A picture drawn from shapes: sharp at any size, and there from the first moment. */
export type Picture = ComponentType<PictureProps>;

export const ink = {
  blue: '#005CBC',
  bright: '#0073DA',
  sky: '#CFE4F8',
  pale: '#E5F1FB',
  white: '#FFFFFF',
  amber: '#FFB72D',
  gold: '#E39A00',
  green: '#00813A',
  red: '#DA291C',
  violet: '#7D1DD6',
  lavender: '#E9DBFB',
  gray: '#565E66',
  light: '#C4CBD2',
  black: '#171717',
} as const;

const fits: Partial<Record<string, string>> = { cover: 'xMidYMid slice', stretch: 'none' };

interface Drawing {
  width: number;
  height: number;
  color?: string;
  draw: (color: string) => ReactNode;
}

export function drawing({ width, height, color = ink.blue, draw }: Drawing): Picture {
  return ({ testID, label, style, ...props }) => {
    const { color: styleColor, ...box } = StyleSheet.flatten(style) ?? {};
    const own = typeof props.height === 'number' ? (props.height * width) / height : width;
    return (
      <Svg
        testID={testID}
        role={label ? 'img' : undefined}
        aria-label={label}
        aria-hidden={!label}
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio={fits[props.resizeMode ?? '']}
        style={[
          // Where the page runs from right to left, the words of a logo would run out of it.
          { direction: 'ltr', width: props.width ?? own, height: props.height ?? height },
          box,
        ]}
      >
        {draw(props.color ?? props.fill ?? (styleColor ? String(styleColor) : color))}
      </Svg>
    );
  };
}

interface Line {
  color?: string;
  /** Colour that fills the closed shapes. */
  tint?: string;
  size?: number;
}

/** A sign of lines in a square of 24. All of them share one stroke, so that they look like one set. */
export function line(path: string, { color, tint = 'none', size = 24 }: Line = {}): Picture {
  const Sign = drawing({
    width: 24,
    height: 24,
    color,
    draw: (stroke) => (
      <Path
        d={path}
        stroke={stroke}
        fill={tint}
        strokeWidth={1.75}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    ),
  });
  return (props) => <Sign width={size} height={size} {...props} />;
}

/** A sign of lines in a filled circle. */
export function badge(path: string, circle: string, color: string = ink.white): Picture {
  return drawing({
    width: 40,
    height: 40,
    color: circle,
    draw: (fill) => (
      <>
        <Path d="M20 0a20 20 0 1 1 0 40a20 20 0 1 1 0-40z" fill={fill} />
        <Path
          d={path}
          transform="translate(8 8)"
          stroke={color}
          fill="none"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ),
  });
}
