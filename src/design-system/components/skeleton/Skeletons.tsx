import { Shimmer } from './Shimmer';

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
