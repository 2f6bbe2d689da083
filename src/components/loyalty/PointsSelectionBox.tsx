import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { PassiveRadioMark } from '#/components/filters/RadioMark';
import { Icon } from '#/components/new-design/Icon';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ICON } from '#/components/theme/ui-constants';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useTranslate } from '#/i18n/use-translate';
import { centered, centeredRow, fill, square, surface, widthPercent } from '#/utils/viewport';
import { usePointsSelectionBox } from './use-points-selection-box';

interface PointsSelectionBoxProps {
  /**
   * True to let the user choose which points pay for the bag; otherwise the balances are only
   * shown.
   */
  showRadioButton?: boolean;
  /** False hides the link that explains how to earn more points. */
  showEarnPointsSection?: boolean;
  earnPointsLabel?: string;
  handleEarnPointsClick?: () => void;
  /** Closes the sheet around the box. */
  onClose: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** The points of a store in countries with two separate balances. */
export function PointsSelectionBox({
  showRadioButton = false,
  showEarnPointsSection = true,
  earnPointsLabel,
  handleEarnPointsClick,
  onClose,
  containerStyle,
  testID = 'points_selection_box',
  accessibilityLabel,
}: PointsSelectionBoxProps) {
  const box = usePointsSelectionBox(onClose, showRadioButton);
  const { FaqTranslation } = useTranslate();
  const { getAppImagesById } = useAppImage();
  return (
    <View
      style={[styles.box, containerStyle]}
      testID={testID}
      role={showRadioButton ? 'radiogroup' : undefined}
      aria-label={accessibilityLabel ?? (showRadioButton ? box.pointsTitle : undefined)}
    >
      <View style={styles.header}>
        <FastImage
          imagePath={getAppImagesById(AppImagesId.CrownLogo)}
          imageWrapperStyle={styles.crown}
          testID="points_selection_crown"
        />
        <View style={fill}>
          <Text style={styles.total}>{box.pointsTitle}</Text>
          <Text style={styles.description}>{box.pointsDescription}</Text>
        </View>
        <TouchableWrapper
          aria-label={FaqTranslation.reward_faq}
          onPress={box.handleInfoPress}
          style={styles.info}
          testID="btn_points_selection_info"
        >
          <Icon name={ICON.NAME.INFO_OUTLINE} color={COLOR.PRIMARY_BLUE} />
        </TouchableWrapper>
      </View>
      {showEarnPointsSection && (
        <SecondaryLinkButton
          title={earnPointsLabel}
          onPress={() => handleEarnPointsClick?.()}
          style={styles.link}
          testID="points_selection_earn"
        />
      )}
      {box.pointsData.map((kind) => (
        <PointsRow
          {...kind}
          key={kind.key}
          isSelected={kind.key === box.selectedKey}
          onPress={showRadioButton ? () => box.handleSortOptionChange(kind.key) : undefined}
        />
      ))}
    </View>
  );
}

interface PointsRowProps {
  title: string;
  desc: string;
  disabled: boolean;
  isSelected: boolean;
  /** Called on a press of the row; without it the row only shows its points. */
  onPress?: () => void;
}

function PointsRow({ title, desc, disabled, isSelected, onPress }: PointsRowProps) {
  const texts = (
    <View style={fill}>
      <Text style={[styles.rowTitle, isSelected && styles.selectedTitle]}>{title}</Text>
      <Text style={styles.rowDescription}>{desc}</Text>
    </View>
  );
  if (!onPress) return <View style={styles.row}>{texts}</View>;
  return (
    <TouchableWrapper
      role="radio"
      aria-checked={isSelected}
      aria-label={`${title}, ${desc}`}
      disabled={disabled || isSelected}
      onPress={onPress}
      style={[styles.row, isSelected && styles.selected, disabled && styles.disabled]}
    >
      <PassiveRadioMark
        value={isSelected}
        radioButtonWidth={markSize}
        radioButtonHeight={markSize}
      />
      {texts}
    </TouchableWrapper>
  );
}

const markSize = widthPercent(6);

const styles = StyleSheet.create({
  box: {
    gap: widthPercent(2),
    padding: widthPercent(3),
    ...surface(COLOR.LAVENDER, 3, COLOR.MIST_GRAY),
  },
  header: { ...centeredRow, gap: widthPercent(2) },
  crown: square(widthPercent(7)),
  total: typography('NotoSansBold', 'body', COLOR.PRIMARY_TEXT),
  description: typography('NotoSansRegular', [3.2, 4.5], COLOR.SECONDARY_TEXT),
  info: { ...square(44), ...centered },
  link: { alignSelf: 'flex-start' },
  row: {
    ...centeredRow,
    gap: widthPercent(2),
    minHeight: 52,
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(3),
    ...surface(COLOR.WHITE, 2, COLOR.LIGHT_GRAY),
  },
  selected: { borderColor: COLOR.PRIMARY_BLUE },
  disabled: { backgroundColor: COLOR.PORCELAIN },
  rowTitle: typography('NotoSansSemiBold', 'bodySmall', COLOR.BLACK),
  selectedTitle: { color: COLOR.PRIMARY_BLUE },
  rowDescription: typography('NotoSansRegular', [3.2, 4.5], COLOR.SECONDARY_TEXT),
});
