import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { OverlayBox } from '#/components/popups/OverlayBox';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { toastHost } from '#/hooks/ui/toast-host';
import { spacedRow, widthPercent } from '#/utils/viewport';

interface ApiErrorToastProps {
  show?: boolean;
  title?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows an error message of the server over a dimmed screen. */
export function ApiErrorToast({ show = false, ...rest }: ApiErrorToastProps) {
  return show && <ErrorCard {...rest} />;
}

function ErrorCard({ title, containerStyle }: ApiErrorToastProps) {
  const closeLabel = useAccessibilityLabel('close');
  const [isClosed, setClosed] = useState(false);
  const close = () => {
    toastHost.hide();
    // Closes the card even if the parent component keeps rendering it, so that the screen below can
    // be used again.
    setClosed(true);
  };
  if (isClosed) return null;
  return (
    <OverlayBox show onRequestClose={close}>
      <View role="alert" testID="min_order_error_container" style={[styles.card, containerStyle]}>
        <View testID="min_order_description_card" style={styles.row}>
          <Icon type={Icon.Types.Octicons} name="stop" color={color._DA291C} testID="icon_stop" />
          {!!title && (
            <Text testID="min_order_description_card_text" style={styles.title}>
              {title}
            </Text>
          )}
          <TouchableWrapper
            aria-label={closeLabel}
            onPress={close}
            hitSlop={10}
            testID="min_order_description_card_close_image_touchable"
          >
            <Icon
              type={Icon.Types.Ionicons}
              name="close"
              color={color._6C767F}
              testID="icon_close"
            />
          </TouchableWrapper>
        </View>
      </View>
    </OverlayBox>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthPercent(90),
    maxWidth: '100%',
    padding: widthPercent(4),
    borderTopLeftRadius: widthPercent(3),
    borderTopRightRadius: widthPercent(3),
    borderBottomWidth: 4,
    borderBottomColor: color._DA291C,
    backgroundColor: color._FFDEDC,
  },
  row: { ...spacedRow, gap: widthPercent(3) },
  title: {
    flex: 1,
    textAlign: 'justify',
    ...typography('SourceSansProSemiBold', 4, color._171717),
  },
});
