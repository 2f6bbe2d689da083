import { useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { getCheckboxStyles } from '#/components/inputs/CheckBox';
import { checkedIcon } from '#/components/inputs/check-box-look';
import { Chip } from '#/components/new-design/Chip';
import { COLOR, color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import type { ProductText } from '#/types/products';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';
import { getDisplayText } from './display-text';
import { PassiveRadioMark } from './RadioMark';

/** The fields that a row reads. Callbacks get the whole item back. */
export interface FilterRowItem {
  id?: string | number;
  parentId?: string | number;
  title?: ProductText;
  imageUrl?: string;
  isSelected?: boolean;
  /** Only `false` disables the row. */
  isInteractionEnable?: boolean;
}

export interface FilterRowLook {
  filterItemContainerStyle?: StyleProp<ViewStyle>;
  img_filterItemStyle?: StyleProp<ViewStyle>;
  txt_filterItemStyle?: StyleProp<TextStyle>;
  checkBoxContainerStyle?: StyleProp<ViewStyle>;
  checkBoxCheckedIconStyle?: StyleProp<TextStyle>;
  radioContainerStyle?: StyleProp<ViewStyle>;
}

export interface FilterItemRowProps<Item extends FilterRowItem> extends FilterRowLook {
  item: Item;
  currentLanguageCode?: string;
  isRadioButton?: boolean;
  isCapitalize?: boolean;
  handleCheckBoxClick: (parentId: Item['parentId'], item: Item) => void;
}

/**
 * One filter value: a row with a check box or a radio button, in the new design a chip. A sheet can
 * have hundreds, so an unchanged row must not re-render although its item is a new object.
 */
export function FilterItemRow<Item extends FilterRowItem>({
  item,
  currentLanguageCode,
  isRadioButton = false,
  isCapitalize,
  handleCheckBoxClick,
  filterItemContainerStyle,
  img_filterItemStyle,
  txt_filterItemStyle,
  checkBoxContainerStyle,
  checkBoxCheckedIconStyle,
  radioContainerStyle,
}: FilterItemRowProps<Item>) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const latest = useRef(() => {});
  useLayoutEffect(() => {
    latest.current = () => handleCheckBoxClick(item.parentId, item);
  });
  const [press] = useState(() => () => latest.current());

  const isSelected = item.isSelected === true;
  const name = getDisplayText(item.title, currentLanguageCode, isCapitalize && !isNewDesignEnabled);
  if (isNewDesignEnabled) {
    return (
      <Chip
        chipLabel={name}
        isSelected={isSelected}
        onPress={press}
        style={isSelected ? selectedChip : styles.chip}
      />
    );
  }
  return (
    <ClassicRow
      id={item.id}
      name={name}
      imageUrl={item.imageUrl}
      isSelected={isSelected}
      isDisabled={item.isInteractionEnable === false}
      isRadioButton={isRadioButton}
      onPress={press}
      filterItemContainerStyle={filterItemContainerStyle}
      img_filterItemStyle={img_filterItemStyle}
      txt_filterItemStyle={txt_filterItemStyle}
      checkBoxContainerStyle={checkBoxContainerStyle}
      checkBoxCheckedIconStyle={checkBoxCheckedIconStyle}
      radioContainerStyle={radioContainerStyle}
    />
  );
}

interface ClassicRowProps extends FilterRowLook {
  id?: string | number;
  name: string;
  imageUrl?: string;
  isSelected: boolean;
  isDisabled: boolean;
  isRadioButton: boolean;
  onPress: () => void;
}

function ClassicRow({
  id,
  name,
  imageUrl,
  isSelected,
  isDisabled,
  isRadioButton,
  onPress,
  filterItemContainerStyle,
  img_filterItemStyle,
  txt_filterItemStyle,
  checkBoxContainerStyle,
  checkBoxCheckedIconStyle,
  radioContainerStyle,
}: ClassicRowProps) {
  return (
    <TouchableWrapper
      role={isRadioButton ? 'radio' : 'checkbox'}
      aria-checked={isSelected}
      aria-label={name}
      // Radio rows only look disabled; the parent component decides about their presses.
      disabled={isDisabled && !isRadioButton}
      onPress={onPress}
      activeOpacity={1}
      style={[styles.row, filterItemContainerStyle]}
      testID={`vw_filterItemContainer${id}`}
    >
      {Boolean(imageUrl) && (
        <FastImage
          imagePath={imageUrl}
          imageWrapperStyle={[styles.picture, img_filterItemStyle]}
          testID={`img_filterItem${id}`}
        />
      )}
      <Text
        style={[styles.name, isDisabled && styles.nameOff, txt_filterItemStyle]}
        testID={`txt_filterItem${id}`}
      >
        {name}
      </Text>
      {isRadioButton ? (
        <View style={radioContainerStyle} testID={`radio_button${id}`}>
          <PassiveRadioMark value={isSelected} />
        </View>
      ) : (
        <View
          style={getCheckboxStyles({
            value: isSelected,
            style: [styles.box, isDisabled && styles.boxOff, checkBoxContainerStyle],
          })}
          testID={`checkbox_btn_${id}`}
        >
          {isSelected && (
            <Icon
              type={Icon.Types.Octicons}
              name="check"
              style={[checkedIcon(true), styles.tick, checkBoxCheckedIconStyle]}
            />
          )}
        </View>
      )}
    </TouchableWrapper>
  );
}

interface FilterItemRowsProps<Item extends FilterRowItem>
  extends Omit<FilterItemRowProps<Item>, 'item'> {
  items: readonly Item[];
  /** Style of the line below each radio button. */
  separatorStyle?: StyleProp<ViewStyle>;
}

/**
 * Rows below each other. In the new design they are chips, side by side unless only one of them can
 * be selected.
 */
export function FilterItemRows<Item extends FilterRowItem>({
  items,
  separatorStyle,
  ...row
}: FilterItemRowsProps<Item>) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <View
      role={row.isRadioButton && !isNewDesignEnabled ? 'radiogroup' : undefined}
      style={isNewDesignEnabled && !row.isRadioButton && styles.chips}
    >
      {items.map((item) =>
        row.isRadioButton ? (
          <View
            key={item.id}
            style={[isNewDesignEnabled && styles.chipRow, separatorStyle]}
            testID={`${item.id}_filterBottomSheet_ItemRow`}
          >
            <FilterItemRow item={item} {...row} />
          </View>
        ) : (
          <FilterItemRow key={item.id} item={item} {...row} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: widthPercent(2) },
  chipRow: { flexDirection: 'row', paddingTop: widthPercent(2) },
  chip: {
    ...centeredRow,
    minHeight: 36,
    marginEnd: widthPercent(2),
    marginBottom: widthPercent(2),
    paddingVertical: widthPercent(1),
    paddingHorizontal: widthPercent(3),
    ...surface(COLOR._ffffff70, 5, COLOR.MIST_GRAY),
  },
  selectedChip: { borderColor: COLOR.PRIMARY_BLUE, backgroundColor: COLOR.PATTENS_BLUE },
  row: { ...centeredRow, gap: widthPercent(3), minHeight: 48, paddingVertical: widthPercent(1.5) },
  picture: {
    width: widthPercent(14),
    height: widthPercent(8),
    borderRadius: widthPercent(1),
    overflow: 'hidden',
  },
  name: { flex: 1, ...typography('SourceSansProRegular', 'body', color._Neutral_Black) },
  nameOff: { color: color._Disable_Text },
  box: { backgroundColor: 'transparent' },
  tick: { color: theme.PRIMARY_COLOR },
  boxOff: { borderColor: color._E0E4E8, backgroundColor: color._E0E4E8 },
});

const selectedChip = [styles.chip, styles.selectedChip];
