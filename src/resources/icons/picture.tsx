import type { ComponentType, ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface PictureProps {
  /** Width of the image. By default it follows from the height. */
  width?: DimensionValue;
  height?: DimensionValue;
  /** Style of the image. `color` changes the colour of single-colour images. */
  style?: StyleProp<TextStyle>;
  color?: string;
  fill?: string;
  resizeMode?: string;
  testID?: string;
  /** Accessibility label. Without it the image is decorative. */
  label?: string;
}

/** An SVG image: sharp at any size, and available without loading. */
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

interface PictureSource {
  width: number;
  height: number;
  color?: string;
  render: (color: string) => ReactNode;
}

export function createPicture({ width, height, color = ink.blue, render }: PictureSource): Picture {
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
          // On a right-to-left page, the text in a logo would otherwise be outside of it.
          { direction: 'ltr', width: props.width ?? own, height: props.height ?? height },
          box,
        ]}
      >
        {render(props.color ?? props.fill ?? (styleColor ? String(styleColor) : color))}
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

/**
 * Creates a line icon in a 24 × 24 square. All of them have the same stroke, so that they look
 * alike.
 */
export function line(path: string, { color, tint = 'none', size = 24 }: Line = {}): Picture {
  const Sign = createPicture({
    width: 24,
    height: 24,
    color,
    render: (stroke) => (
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

/** Creates a line icon in a filled circle. */
export function badge(path: string, circle: string, color: string = ink.white): Picture {
  return createPicture({
    width: 40,
    height: 40,
    color: circle,
    render: (fill) => (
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
