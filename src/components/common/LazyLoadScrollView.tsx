import { useRef, useState } from 'react';
import {
  type ScrollView as NativeScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { ScrollView, type ScrollViewProps } from '#/components/kit/ScrollView';
import { ScrollToTop } from './ScrollToTop';
import { readScrollStep } from './use-scroll-to-top';

interface Props extends Omit<ScrollViewProps, 'ref'> {
  showsScrollToTopButton?: boolean;
  scrollToTopPosition?: 'left' | 'center' | 'right';
  scrollToTopButtonStyle?: StyleProp<ViewStyle>;
}

/** The scroll view of long screens. */
export function LazyLoadScrollView({
  showsScrollToTopButton = false,
  scrollToTopPosition,
  scrollToTopButtonStyle,
  onScroll,
  ...rest
}: Props) {
  const view = useRef<NativeScrollView>(null);
  const [lastOffset, setLastOffset] = useState(0);
  return (
    <View style={{ flex: 1 }}>
      <ScrollView
        {...rest}
        ref={view}
        scrollEventThrottle={100}
        onScroll={(event) => {
          setLastOffset(readScrollStep(event));
          onScroll?.(event);
        }}
      />
      {showsScrollToTopButton && (
        <ScrollToTop
          isScrollView
          scrollRef={view}
          lastOffset={lastOffset}
          position={scrollToTopPosition}
          style={scrollToTopButtonStyle}
        />
      )}
    </View>
  );
}
