import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { color } from '#/components/theme/colors';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import type { RecordId } from '#/types/common';

/** Milliseconds for which a line from the suggestions is highlighted after it was added. */
const highlightMs = 2000;

const clear = 'rgba(255, 255, 255, 0)';

/**
 * Returns the background of a basket line: blue for a line that was just added from the suggestions,
 * fading out. Only then does the state forget that the line is new, so a user who opens the basket
 * later still sees it.
 */
export function useFadingMark(id: RecordId, isMarked: boolean) {
  const { updateSuggestedSKUCarouselToCart } = useProductCounter();
  const [progress] = useState(() => new Animated.Value(isMarked ? 0 : 1));
  const removeHighlight = useEffectEvent(() => updateSuggestedSKUCarouselToCart({ id }));
  useEffect(() => {
    if (!isMarked) return;
    progress.setValue(0);
    const fading = Animated.timing(progress, {
      toValue: 1,
      duration: highlightMs,
      useNativeDriver: false,
    });
    fading.start(({ finished }) => {
      if (finished) removeHighlight();
    });
    return () => fading.stop();
  }, [isMarked, progress]);
  return progress.interpolate({
    inputRange: [0, 1],
    // Ends transparent: lists round the position of a row, and a white row would cover the
    // separator above it.
    outputRange: [color._E5F1FB, clear],
  });
}
