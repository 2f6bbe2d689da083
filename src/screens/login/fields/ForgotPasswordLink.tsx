import { StyleSheet, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';

interface Props {
  title: string;
  onPress: () => void;
  testID?: string;
  linkTestID?: string;
}

export function ForgotPasswordLink({
  title,
  onPress,
  testID,
  linkTestID = 'lv_Secondary_LinkButton',
}: Props) {
  return (
    <View style={styles.container} testID={testID}>
      <SecondaryLinkButton title={title} onPress={() => onPress()} testID={linkTestID} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
});
