import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSansRegular } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { centered, surface, widthPercent } from '#/utils/viewport';
import type { RatingOption } from './rating-options';

interface EmojiRatingProps {
  ratingData: readonly RatingOption[];
  selectedId?: RatingOption['id'];
  onRatingSelected: (id: RatingOption['id']) => void;
  /** Accessibility label: the question that the faces answer. */
  label: string;
}

export function EmojiRating({ ratingData, selectedId, onRatingSelected, label }: EmojiRatingProps) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {ratingData.map((option) => (
        <EmojiButton
          key={option.id}
          {...option}
          isSelected={option.id === selectedId}
          onPress={() => onRatingSelected(option.id)}
        />
      ))}
    </View>
  );
}

interface EmojiButtonProps extends Pick<RatingOption, 'emoji' | 'text'> {
  isSelected: boolean;
  onPress: () => void;
}

function EmojiButton({ emoji, text, isSelected, onPress }: EmojiButtonProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <TouchableWrapper
      role="radio"
      aria-checked={isSelected}
      aria-label={text ?? emoji}
      onPress={onPress}
      style={[
        styles.button,
        isNewDesignEnabled && styles.newButton,
        isSelected && (isNewDesignEnabled ? styles.newSelected : styles.selected),
      ]}
    >
      <Text style={styles.emoji}>{emoji}</Text>
      <Text style={[styles.label, isSelected && styles.selectedLabel]}>{text}</Text>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: widthPercent(2.5) },
  button: {
    ...centered,
    gap: widthPercent(1),
    width: widthPercent(17.5),
    minHeight: widthPercent(26),
    paddingVertical: widthPercent(1),
    ...surface(color._WHITE, 2, color._D9DCDE),
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.12)',
  },
  newButton: { borderColor: color._WHITE },
  selected: { borderColor: color._0073DA, backgroundColor: color._F4FAFF },
  newSelected: { borderColor: color._0073DA, borderRadius: widthPercent(4) },
  emoji: { fontSize: widthPercent(10), lineHeight: widthPercent(13) },
  label: {
    textAlign: 'center',
    fontFamily: NotoSansRegular,
    fontSize: 12,
    lineHeight: 16,
    color: color._171717,
  },
  selectedLabel: { color: color._0073DA },
});
