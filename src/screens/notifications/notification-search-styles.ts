import { Platform, StyleSheet } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { spacedRow, square, surface, widthPercent } from '#/utils/viewport';

/**
 * Styles of the sheet in which the user searches notifications (`snm`: search notification modal).
 */
export default StyleSheet.create({
  snm_listContainer: {
    flex: 1,
    paddingHorizontal: widthPercent(4),
    paddingBottom: widthPercent(4),
    backgroundColor: COLOR.WHITE,
  },
  snm_headerContainer: { ...spacedRow, gap: widthPercent(1), marginBottom: widthPercent(4) },
  snm_headerTitle: typography('NotoSansBold', [4, 5], COLOR.PRIMARY_TEXT),
  snm_closeIconContainer: { padding: 0 },
  snm_searchBarStyle: {
    marginVertical: widthPercent(4),
    paddingVertical: Platform.OS === 'ios' ? widthPercent(3) : 0,
    borderWidth: widthPercent(0.25),
    borderColor: COLOR._LIGHT_GRAY,
    ...surface(COLOR.WHITE, 2),
  },
  snm_clearIconContainerStyle: surface(COLOR.BLACK_CORAL, 5),
  snm_crossIconColor: { color: COLOR.WHITE },
  snm_searchIconStyle: { color: COLOR.BLACK_CORAL },
  snm_emptyText: typography('NotoSansBold', 'h5', COLOR.WOODSMOKE),
  snm_imageContainer: { ...square(widthPercent(60)), marginTop: widthPercent(4), marginBottom: 0 },
  snm_emptySubText: {
    textAlign: 'center',
    marginTop: widthPercent(2),
    ...typography('NotoSansRegular', 'small', COLOR.SECONDARY_TEXT),
  },
  snm_notificationCardContainer: { marginHorizontal: 0 },
  snm_loaderContainer: { paddingVertical: widthPercent(4) },
  snm_scrollViewContainer: { flex: 1, marginVertical: widthPercent(2.5) },
  snm_dataContainer: { paddingBottom: widthPercent(4) },
});
