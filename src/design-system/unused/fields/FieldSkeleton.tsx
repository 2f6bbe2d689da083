import { View } from 'react-native';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';

/** The shape of a field with its label and the line below it. */
export function FieldSkeleton() {
  return (
    <View style={{ gap: 8 }}>
      <Shimmer width={184} height={10} radius={4} />
      <Shimmer width={296} height={40} radius={10} />
      <Shimmer width={251} height={10} radius={4} />
    </View>
  );
}
