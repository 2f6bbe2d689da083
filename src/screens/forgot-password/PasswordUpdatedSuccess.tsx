import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { FastImage } from '#/components/display/FastImage';
import { Icon } from '#/components/display/Icon';
import { Modal } from '#/components/popups/Modal';
import { color, theme } from '#/components/theme/colors';
import { centered, circle, widthPercent } from '#/utils/viewport';

interface Props {
  visible: boolean;
  title: string;
  /** Picture of the page; without one there is a check mark. */
  imgSourceUrl?: string | null;
  btnTitle: string;
  redirectToLogin: () => void;
  onCloseModal: () => void;
}

/** Says that the new password is set. Its only button leads to the sign-in. */
export function PasswordUpdatedSuccess({
  visible,
  title,
  imgSourceUrl,
  btnTitle,
  redirectToLogin,
  onCloseModal,
}: Props) {
  return (
    <Modal visible={visible} onCloseModal={onCloseModal}>
      <Modal.Container containerStyle={styles.container}>
        {imgSourceUrl ? (
          <FastImage imagePath={imgSourceUrl} imageWrapperStyle={styles.picture} />
        ) : (
          <View style={styles.icon}>
            <Icon
              type={Icon.Types.Feather}
              name="check"
              size={widthPercent(18)}
              color={theme.PRIMARY_COLOR}
            />
          </View>
        )}
        <Modal.Header title={title} numberOfLines={0} />
        <Button
          title={btnTitle}
          onPress={() => redirectToLogin()}
          variant="inverse"
          style={styles.button}
          textStyle={styles.buttonText}
          testID="btn_go_to_login"
        />
      </Modal.Container>
    </Modal>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: widthPercent(8) },
  picture: { width: '100%', height: widthPercent(64) },
  icon: { ...circle(widthPercent(36)), ...centered, backgroundColor: color._WHITE },
  button: { minHeight: 54, borderRadius: 27 },
  buttonText: { fontSize: widthPercent(4.4) },
});
