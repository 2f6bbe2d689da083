import { StyleSheet } from 'react-native';
import { Icon } from '#/components/kit/Icon';
import { Text } from '#/components/kit/Text';
import { TouchableWrapper } from '#/components/kit/Touchable';
import { theme } from '#/components/kit/theme/colors';
import { NotoSans } from '#/components/kit/theme/fonts';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';

interface Props {
  count: number;
  isAllShown: boolean;
  onPress: () => void;
}

/** Below the first of many stores. The classic design shows all of them in a sheet. */
export function AllStoresToggle({ count, isAllShown, onPress }: Props) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <TouchableWrapper onPress={() => onPress()} style={styles.line} testID="view_all_stores">
      <Text style={styles.text}>
        {isNewDesignEnabled && isAllShown
          ? Translate.registrationView_registration_user_detail_hide_label
          : `${Translate.StoreSelection_view_all} (${count})`}
      </Text>
      {isNewDesignEnabled && (
        <Icon
          type={Icon.Types.Feather}
          name={isAllShown ? 'chevron-up' : 'chevron-down'}
          size={18}
          color={theme.PRIMARY_COLOR}
        />
      )}
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4 },
  text: { fontFamily: NotoSans, fontSize: widthPercent(3.5), color: theme.PRIMARY_COLOR },
});
