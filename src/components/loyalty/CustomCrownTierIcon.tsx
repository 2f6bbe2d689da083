import Svg, { Path, type SvgProps } from 'react-native-svg';

const hexagon =
  'M14 2.2a4 4 0 0 1 4 0l9 5.200a4 4 0 0 1 2 3.460v10.280a4 4 0 0 1-2 3.460l-9 5.200a4 4 0 0 1-4 0l-9-5.200a4 4 0 0 1-2-3.460V10.860a4 4 0 0 1 2-3.460z';
const crown =
  'M10 20.500L8.600 12.400a.7.7 0 0 1 1.100-.7l3.300 2.400 2.400-4.200a.7.7 0 0 1 1.200 0l2.400 4.200 3.300-2.400a.7.7 0 0 1 1.100.7L22 20.500a.8.8 0 0 1-.8.700H10.800a.8.8 0 0 1-.8-.700z';

interface CustomCrownTierIconProps extends SvgProps {
  fillOuter?: string;
  fillInner?: string;
  stroke?: string;
  /** Overrides the other two fill colours. */
  fill?: string;
}

/** The crown in a hexagon that represents a tier of the loyalty programme. */
export function CustomCrownTierIcon({
  fillOuter = '#CBAAF2',
  fillInner = '#6100D4',
  stroke = '#6100D4',
  fill,
  ...rest
}: CustomCrownTierIconProps) {
  return (
    <Svg aria-hidden viewBox="0 0 32 32" {...rest}>
      <Path d={hexagon} fill={fill ?? fillOuter} stroke={stroke} strokeWidth={1.2} />
      <Path d={crown} fill={fill ?? fillInner} />
    </Svg>
  );
}
