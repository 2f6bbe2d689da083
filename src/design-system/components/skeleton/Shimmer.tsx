import { View } from 'react-native';
import { skeletonBase } from './band-gradient';
import { ShimmerBand } from './shimmer-band';

interface Props {
  width: number;
  height: number;
  radius: number;
  duration?: number;
  /** Free space above and below the shape. */
  top?: number;
  bottom?: number;
  testID?: string;
}

/**
 * A grey shape with a darker band moving across it, used by all skeletons of the design system.
 * Screen readers announce the content when it is loaded, not the skeleton.
 */
export function Shimmer({ width, height, radius, duration = 2000, top, bottom, testID }: Props) {
  return (
    <View
      testID={testID}
      aria-hidden
      style={{
        width,
        maxWidth: '100%',
        height,
        marginTop: top,
        marginBottom: bottom,
        borderRadius: Math.min(radius, width / 2, height / 2),
        backgroundColor: skeletonBase,
        overflow: 'hidden',
      }}
    >
      <ShimmerBand width={width} from={0} duration={duration} />
    </View>
  );
}
