import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { color } from '#/components/theme/colors';
import type { RecordId } from '#/domain/pricing/types';
import { useProductCounter } from '#/hooks/basket/use-product-counter';

/** How long a line stands out that was just added from the suggestions. */
const markTime = 2000;

const clear = 'rgba(255, 255, 255, 0)';

/**
 * Background of a line, which fades. The basket forgets the mark when it has faded before the
 * user's eyes.
 */
export function useFadingMark(id: RecordId, isMarked: boolean) {
  const { updateSuggestedSKUCarouselToCart } = useProductCounter();
  const [progress] = useState(() => new Animated.Value(isMarked ? 0 : 1));
  const unmark = useEffectEvent(() => updateSuggestedSKUCarouselToCart({ id }));
  useEffect(() => {
    if (!isMarked) return;
    progress.setValue(0);
    const fading = Animated.timing(progress, {
      toValue: 1,
      duration: markTime,
      useNativeDriver: false,
    });
    fading.start(({ finished }) => {
      if (finished) unmark();
    });
    return () => fading.stop();
  }, [isMarked, progress]);
  return progress.interpolate({
    inputRange: [0, 1],
    // Ends clear: lists round the place of a row, and a white one would cover the line above it.
    outputRange: [color._E5F1FB, clear],
  });
}
