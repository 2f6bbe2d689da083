import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { SVGButton } from '#/components/buttons/SVGButton';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import { spacedRow, surface, widthPercent } from '#/utils/viewport';

interface CategoryTypesProps {
  titleFirst?: string;
  titleSecond?: string;
  onBeveragesClick?: () => void;
  onSnacksClick?: () => void;
  /** True if beverages are selected; `enableSnacks` is for snacks. */
  enableBeverages?: boolean;
  enableSnacks?: boolean;
  mainContainer?: StyleProp<ViewStyle>;
  leftButtonStyle?: StyleProp<ViewStyle>;
  rightButtonStyle?: StyleProp<ViewStyle>;
  buttonLeftTitleStyle?: StyleProp<TextStyle>;
  buttonRightTitleStyle?: StyleProp<TextStyle>;
}

/** The choice between the two kinds of products, beverages and snacks. */
export function CategoryTypes({
  titleFirst,
  titleSecond,
  onBeveragesClick,
  onSnacksClick,
  enableBeverages = false,
  enableSnacks = false,
  mainContainer,
  leftButtonStyle,
  rightButtonStyle,
  buttonLeftTitleStyle,
  buttonRightTitleStyle,
}: CategoryTypesProps) {
  const kinds = [
    {
      id: 'category_first_your_favorites',
      title: titleFirst,
      onPress: onBeveragesClick,
      isChosen: enableBeverages,
      SvgIcon: appImages.BeverageIcon,
      style: leftButtonStyle,
      titleStyle: buttonLeftTitleStyle,
    },
    {
      id: 'category_second_your_favorites',
      title: titleSecond,
      onPress: onSnacksClick,
      isChosen: enableSnacks,
      SvgIcon: appImages.SnackIcon,
      style: rightButtonStyle,
      titleStyle: buttonRightTitleStyle,
    },
  ];
  return (
    <View testID="category_type_your_favorites" style={[styles.row, mainContainer]}>
      {kinds.map(({ id, title, onPress, isChosen, SvgIcon, style, titleStyle }) => {
        const iconColor = isChosen ? color._WHITE : theme.PRIMARY_COLOR;
        return (
          <SVGButton
            key={id}
            testID={id}
            title={title}
            aria-pressed={isChosen}
            onPress={() => onPress?.()}
            svgIcon={
              <SvgIcon width={widthPercent(12)} height={widthPercent(12)} color={iconColor} />
            }
            buttonStyle={[styles.kind, isChosen && styles.chosen, style]}
            textStyle={[styles.title, { color: iconColor }, titleStyle]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: widthPercent(3), marginHorizontal: widthPercent(6) },
  kind: {
    flex: 1,
    ...spacedRow,
    gap: widthPercent(1),
    minHeight: widthPercent(16),
    paddingHorizontal: widthPercent(3),
    ...surface(color._WHITE, 4),
    boxShadow: '0 2px 8px rgba(0, 76, 151, 0.12)',
  },
  chosen: { backgroundColor: theme.PRIMARY_COLOR },
  title: { flexShrink: 1, ...typography('SourceSansProSemiBold', [4.2, 5.5]) },
});
