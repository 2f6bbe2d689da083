import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { PopupWindow } from '#/components/popups/PopupWindow';
import { color } from '#/components/theme/colors';
import { ImageLabel } from '#/constants';
import { buildConfig } from '#/platform/build-config';
import { getCountryPicture } from '#/resources/icons/logos';
import type { LoaderHandle } from '#/types/common';
import { centered, widthPercent } from '#/utils/viewport';

const Types = {
  /** Covers its parent component. */
  ABSOLUTE: 0,
  /** Takes only its own space. */
  COMPACT: 1,
  /** Covers its parent component, with the app's logo instead of a spinner. */
  MODAL: 2,
} as const;
const Size = { LARGE: 'large', SMALL: 'small' } as const;

interface ContentProps {
  /** Covers the whole screen, also the header and the tab bar. Otherwise `type` decides. */
  withModal?: boolean;
  type?: (typeof Types)[keyof typeof Types];
  size?: (typeof Size)[keyof typeof Size];
  style?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  indicatorColor?: string;
  testID?: string;
}

function LoaderContent({
  withModal,
  type = Types.MODAL,
  size = Size.LARGE,
  style,
  indicatorStyle,
  indicatorColor = color._0073DA,
  testID,
}: ContentProps) {
  const label = useAccessibilityLabel('loading');
  const LoadingImage = getCountryPicture(ImageLabel.AppIconGif, buildConfig.API_SITE_ID);
  return (
    <View
      // Blocks presses on the content below the loader.
      onStartShouldSetResponder={() => true}
      style={[typeStyles[type], withModal && styles.veil, style]}
      testID={testID}
    >
      {withModal || type === Types.MODAL ? (
        <LoadingImage
          testID="activity_indicator_gif"
          label={label}
          width={widthPercent(50)}
          height={widthPercent(50)}
        />
      ) : (
        <ActivityIndicator
          testID="activity_indicator"
          aria-label={label}
          size={size}
          color={indicatorColor}
          style={indicatorStyle}
        />
      )}
    </View>
  );
}

function CommonComponent({ withModal = true, ...props }: ContentProps) {
  if (!withModal) return <LoaderContent {...props} />;
  return (
    <PopupWindow>
      <LoaderContent withModal {...props} />
    </PopupWindow>
  );
}

export function Loader({ loading = false, ...props }: ContentProps & { loading?: boolean }) {
  return loading && <CommonComponent {...props} />;
}

Loader.Types = Types;
Loader.Size = Size;

interface LoaderWithRefProps extends ContentProps {
  ref?: Ref<LoaderHandle>;
  /** Initial visibility. */
  defaultValue?: boolean;
}

/** One loader for several operations at a time: it goes when the last of them has called `hide`. */
export function LoaderWithRef({ ref, defaultValue = false, ...props }: LoaderWithRefProps) {
  const [loading, setLoading] = useState(defaultValue);
  const count = useRef(0);
  useImperativeHandle(ref, () => ({
    show() {
      count.current += 1;
      setLoading(true);
    },
    hide() {
      if (count.current <= 1) setLoading(false);
      count.current = Math.max(count.current - 1, 0);
    },
    isLoading: () => loading,
  }));
  return loading && <CommonComponent {...props} />;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1000, alignItems: 'center' },
  veil: { backgroundColor: color._transparent_white },
});

const typeStyles = {
  [Types.ABSOLUTE]: styles.cover,
  [Types.COMPACT]: centered,
  [Types.MODAL]: [styles.cover, centered, styles.veil],
};
