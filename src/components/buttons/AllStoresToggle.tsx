import { StyleSheet } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

interface Props {
  count: number;
  isAllShown: boolean;
  onPress: () => void;
}

/** Link below the first of many stores that shows all of them. The classic design shows them in a sheet. */
export function AllStoresToggle({ count, isAllShown, onPress }: Props) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const newLabel = isAllShown
    ? Translate.registrationView_registration_user_detail_hide_label
    : Translate.StoreSelection_view_all;
  return (
    <TouchableWrapper onPress={() => onPress()} style={styles.line} testID="view_all_stores">
      <Text style={styles.text}>
        {isNewDesignEnabled ? newLabel : `${Translate.StoreSelection_view_all} (${count})`}
      </Text>
      {isNewDesignEnabled && (
        <Icon
          type={Icon.Types.MaterialCommunityIcons}
          name={isAllShown ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={theme.PRIMARY_COLOR}
        />
      )}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, ...centeredRow, alignSelf: 'center', gap: 4 },
  text: typography('NotoSansRegular', 3.5, theme.PRIMARY_COLOR),
});
