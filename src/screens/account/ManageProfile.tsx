import { StyleSheet, View } from 'react-native';
import { H6 } from '#/components/display/H6';
import { StorePicker, type StorePickerProps } from '#/components/header/StorePicker';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

interface ManageProfileProps {
  userDetail?: { fullName?: string };
  storeProps?: StorePickerProps;
}

/** The user's name above the store selection, on the coloured header of the account pages. */
export function ManageProfile({ userDetail, storeProps }: ManageProfileProps) {
  return (
    <View style={styles.profile} testID="manage_profile">
      <H6 style={styles.name} fsClass="fs-mask" testID="profile_Title">
        {userDetail?.fullName}
      </H6>
      <View style={styles.store}>
        <StorePicker isOnBlue {...storeProps} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  store: { flexDirection: 'row', marginHorizontal: widthPercent(6) },
  profile: { paddingTop: widthPercent(7), paddingBottom: widthPercent(2) },
  name: {
    marginBottom: widthPercent(2),
    paddingHorizontal: widthPercent(6),
    fontSize: widthPercent(6),
    lineHeight: widthPercent(8),
    color: color._WHITE,
  },
});
