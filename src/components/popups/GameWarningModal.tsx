import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSansSemiBold, typography } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';
import { OverlayModal } from './OverlayModal';

interface Props {
  isShowWarningModal?: boolean;
  title?: string;
  subTitle?: string;
  primaryButtonLabel?: string;
  handlePrimaryButtonClick: () => void;
  isShowTransparentButton?: boolean;
  transparentButtonLabel?: string;
  handleTransparentButtonClick?: () => void;
  /** Content below the buttons. */
  children?: ReactNode;
}

/** A warning before a game or a quiz. It can only be closed with its buttons. */
export function GameWarningModal({
  isShowWarningModal = false,
  title,
  subTitle,
  primaryButtonLabel,
  handlePrimaryButtonClick,
  isShowTransparentButton,
  transparentButtonLabel,
  handleTransparentButtonClick,
  children,
}: Props) {
  return (
    <OverlayModal
      visible={isShowWarningModal}
      containerStyle={styles.content}
      renderBody={() => (
        <>
          <appImages.AlertIcon />
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
          <View style={styles.buttons}>
            <Button
              isClosing
              title={primaryButtonLabel}
              onPress={() => handlePrimaryButtonClick()}
              textStyle={styles.buttonText}
            />
            {isShowTransparentButton && (
              <Button
                isClosing
                variant="secondary"
                title={transparentButtonLabel}
                onPress={() => handleTransparentButtonClick?.()}
                textStyle={styles.buttonText}
              />
            )}
          </View>
          {children}
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: widthPercent(3), paddingBottom: 0 },
  title: { textAlign: 'center', ...typography('NotoSansBold', 'h3') },
  subTitle: { textAlign: 'center', ...typography('NotoSansRegular', [4, 6], color._6C767F) },
  buttons: { alignSelf: 'stretch', gap: widthPercent(3), marginTop: widthPercent(2) },
  buttonText: { fontFamily: NotoSansSemiBold },
});
