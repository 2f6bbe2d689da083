import { StyleSheet, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';

interface Props {
  title: string;
  onPress: () => void;
  testID?: string;
}

export function ForgotPasswordLink({ title, onPress, testID }: Props) {
  return (
    <View style={styles.container} testID={testID}>
      <SecondaryLinkButton
        title={title}
        onPress={() => onPress()}
        testID="lv_Secondary_LinkButton"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
});
