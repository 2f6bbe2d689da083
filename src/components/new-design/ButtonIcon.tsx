import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  ButtonIcon as DesignSystemButtonIcon,
  type ButtonIconProps as DesignSystemButtonIconProps,
} from '#/design-system/components/ButtonIcon';
import { layoutDirection } from '#/platform/layout-direction';
import { widthPercent } from '#/utils/viewport';

export interface ButtonIconProps extends Omit<DesignSystemButtonIconProps, 'label'> {
  style?: StyleProp<ViewStyle>;
  containerTestID?: string;
  accessibilityLabel?: string;
}

export function ButtonIcon({
  style,
  containerStyle,
  containerTestID,
  accessibilityLabel,
  ...rest
}: ButtonIconProps) {
  const transform = [{ scaleX: layoutDirection.isRightToLeft() ? -1 : 1 }];
  return (
    <View testID={containerTestID} style={[{ transform }, style]}>
      <DesignSystemButtonIcon
        {...rest}
        label={accessibilityLabel}
        containerStyle={[rest.type === 'naked' && styles.naked, containerStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  naked: { minWidth: widthPercent(6), minHeight: widthPercent(6) },
});
