import { StyleSheet } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Directional } from '#/components/display/Directional';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSansSemiBold, SourceSansProSemiBold } from '#/components/theme/fonts';
import type { SocialSignInButtonIconType } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { appImages } from '#/resources/icons/app-images';
import { centeredRow, thinBorder, widthPercent } from '#/utils/viewport';

type OptionKind = (typeof SocialSignInButtonIconType)[keyof typeof SocialSignInButtonIconType];

const classicIcons = {
  email: appImages.EmailIcon,
  phone: appImages.TelephoneIcon,
  google: appImages.GoogleIcon,
};
const newIcons = {
  email: appImages.EmailNewIcon,
  phone: appImages.TelephoneNewIcon,
  google: appImages.GoogleIcon,
};

interface Props {
  iconType: OptionKind;
  text: string;
  onPress: () => void;
  isSelected?: boolean;
  testID?: string;
}

/** One of several ways to sign in or up. The parent component handles the press. */
export function SocialSignInButton({ iconType, text, onPress, isSelected = false, testID }: Props) {
  const { isNewDesignEnabledMexico: isNew } = useGBFeatureFlagHook();
  const OptionIcon = (isNew ? newIcons : classicIcons)[iconType];
  return (
    <TouchableWrapper
      onPress={() => onPress()}
      aria-pressed={isSelected}
      style={[
        styles.row,
        isNew ? styles.newRow : styles.classicRow,
        isSelected && styles.selectedRow,
      ]}
      testID={testID}
    >
      <OptionIcon width={24} height={24} />
      <Text
        numberOfLines={2}
        style={[
          styles.text,
          isNew ? styles.newText : styles.classicText,
          isSelected && styles.selectedText,
        ]}
      >
        {text}
      </Text>
      {isNew && (
        <Directional>
          <appImages.RightArrowIcon />
        </Directional>
      )}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, ...centeredRow, backgroundColor: color._fff },
  classicRow: {
    gap: widthPercent(6),
    padding: 10,
    borderRadius: 8,
    shadowColor: color._000,
    shadowOpacity: 0.2,
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 6,
    elevation: 2,
  },
  newRow: {
    gap: widthPercent(2),
    padding: widthPercent(4),
    ...thinBorder(color._D9DCDE),
    borderRadius: widthPercent(3.2),
  },
  selectedRow: { backgroundColor: color._cce3f8, shadowOpacity: 0, elevation: 0 },
  text: {
    flex: 1,
    marginEnd: widthPercent(7),
    fontSize: widthPercent(3.73),
    lineHeight: widthPercent(5.33),
  },
  classicText: { fontFamily: SourceSansProSemiBold, color: color._4d5256 },
  newText: { fontFamily: NotoSansSemiBold, color: color._161819 },
  selectedText: { color: color._171717 },
});
