import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { H6 } from '#/components/display/H6';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import type { Picture } from '#/resources/icons/picture';
import { centered, square, widthPercent } from '#/utils/viewport';
import { OverlayModal } from './OverlayModal';

export interface MessageProps {
  visible?: boolean;
  title?: string;
  message?: string;
  buttonTitle?: string;
  /** Called by the X, by Android's back button, and when the app goes to the background. */
  onCloseModal?: () => void;
  testID?: string;
}

interface IconMessageProps extends MessageProps {
  icon?: Picture;
  iconColor?: string;
  onButtonPress?: () => void;
  secondaryButtonTitle?: string;
  onSecondaryButtonPress?: () => void;
  /** Test ids of the parts. */
  ids: Record<'body' | 'icon' | 'title' | 'message' | 'button', string> & {
    buttonContainer?: string;
    secondaryButton?: string;
  };
}

/** An icon, a title, a message and up to two buttons, which close nothing by themselves. */
export function IconMessage({
  visible,
  icon: IconComponent,
  iconColor = color._DA291C,
  title,
  message,
  buttonTitle,
  onButtonPress,
  secondaryButtonTitle,
  onSecondaryButtonPress,
  onCloseModal,
  ids,
  testID,
}: IconMessageProps) {
  return (
    <OverlayModal
      visible={visible}
      onCloseModal={onCloseModal}
      closeIconStyle={{ color: color._Neutral_Black }}
      testID={testID}
      renderBody={() => (
        <View style={styles.body} testID={ids.body}>
          <View style={styles.iconBox} testID={ids.icon}>
            {IconComponent && (
              <IconComponent
                width={widthPercent(7.5)}
                height={widthPercent(7.5)}
                color={iconColor}
              />
            )}
          </View>
          <H6 style={styles.title} testID={ids.title}>
            {title}
          </H6>
          <Text style={styles.message} testID={ids.message}>
            {message}
          </Text>
          <View style={styles.buttons} testID={ids.buttonContainer}>
            {!!buttonTitle && (
              <Button
                title={buttonTitle}
                onPress={() => onButtonPress?.()}
                style={styles.button}
                textStyle={{ fontFamily: SourceSansProSemiBold }}
                testID={ids.button}
              />
            )}
            {!!secondaryButtonTitle && (
              <Button
                isTextButton
                title={secondaryButtonTitle}
                onPress={() => onSecondaryButtonPress?.()}
                textStyle={styles.secondaryText}
                testID={ids.secondaryButton}
              />
            )}
          </View>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: widthPercent(3) },
  iconBox: { ...centered, ...square(widthPercent(16)) },
  title: {
    textAlign: 'center',
    ...typography('DomineBold', [5, 8], color._0073DA),
    letterSpacing: -0.25,
  },
  message: {
    textAlign: 'center',
    ...typography('SourceSansProRegular', 'h6', color._Neutral_Black),
  },
  buttons: { alignSelf: 'stretch', alignItems: 'center', gap: widthPercent(3) },
  button: { marginTop: widthPercent(3), boxShadow: '0 4px 12px rgba(0, 115, 218, 0.24)' },
  secondaryText: { fontFamily: SourceSansProBold },
});
