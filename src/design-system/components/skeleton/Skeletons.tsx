import { View } from 'react-native';
import { skeletonBase } from './band-gradient';
import { Shimmer } from './Shimmer';
import { ShimmerBand } from './shimmer-band';

export function SkeletonSquare({ width = 180, height = 12, duration = 2000 }) {
  const radius = Math.min(height / 2, 8);
  return <Shimmer width={width} height={height} radius={radius} duration={duration} />;
}

/**
 * The margins centre the circle in a box that is 1.375 times as high as it is wide, 3 points from
 * the top.
 */
export function SkeletonRound({ width = 16, duration = 2000 }) {
  return (
    <Shimmer
      width={width}
      height={width}
      radius={width / 2}
      duration={duration}
      top={3}
      bottom={width * 0.375 - 3}
    />
  );
}

export function AvatarSkeleton({ size, radius }: { size: number; radius: number }) {
  return <Shimmer width={size} height={size} radius={radius} testID="avatar-skeleton" />;
}

function Bar({ width, highlightWidth }: { width: number; highlightWidth: number }) {
  return (
    <View
      aria-hidden
      style={{
        width,
        height: 12,
        borderRadius: 6,
        backgroundColor: skeletonBase,
        overflow: 'hidden',
      }}
    >
      <ShimmerBand width={width} from={-width} duration={2000}>
        <View
          style={{
            width: highlightWidth,
            height: 12,
            borderRadius: 6,
            opacity: 0.6,
            backgroundColor: 'rgba(255, 255, 255, 0.5)',
          }}
        />
      </ShimmerBand>
    </View>
  );
}

export function TitleSkeleton() {
  return <Bar width={140} highlightWidth={80} />;
}

export function DetailSkeleton() {
  return <Bar width={100} highlightWidth={60} />;
}
