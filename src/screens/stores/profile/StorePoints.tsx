import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { MedalPanel } from '#/components/loyalty/MedalPanel';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { centeredRow, fill, surface, widthPercent } from '#/utils/viewport';

export function StorePoints({ points }: { points: string | number }) {
  const { pluralizePoints, Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  return (
    <View style={styles.section}>
      <View style={styles.card} testID="vw_store_point_container">
        <View style={styles.row} testID="vw_store_point_main_container">
          <MedalPanel testID="vw_store_point_left_container" />
          <View style={fill} testID="vw_store_points_right_container">
            <View testID="vw_store_points_data_container">
              <Text style={styles.label} testID="vw_store_point">
                {Translate.AccountView_total_current_points}
              </Text>
            </View>
            <View testID="vw_store_points_amount_container">
              <Text style={styles.amount} testID="vw_storw_point_amount">
                {pluralizePoints(`${points} ${Translate.HomeView_points}`, points)}
              </Text>
            </View>
          </View>
        </View>
      </View>
      <Button
        variant="secondary"
        title={Translate.AccountView_transfer_points_to_another_store}
        onPress={() => RedirectToView(views.TransferPointsView)}
        testID="vw_store_point_button"
        titleTestID="vw_store_transfer_button"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(3) },
  card: { padding: widthPercent(4), ...surface(color._F7F2FD, 4) },
  row: { ...centeredRow, gap: widthPercent(3) },
  label: typography('SourceSansProRegular', [4, 5.8]),
  amount: typography('DomineBold', [6.5, 9]),
});
