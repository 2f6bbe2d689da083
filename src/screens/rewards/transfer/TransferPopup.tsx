import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { Text } from '#/components/display/Text';
import { OverlayModal } from '#/components/popups/OverlayModal';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

interface TransferPopupProps {
  visible: boolean;
  icon: ReactNode;
  title: string;
  description?: string;
  buttonTitle: string;
  onPress: () => void;
  isLoading?: boolean;
  linkTitle: string;
  onLinkPress: () => void;
  /** Called by the back button. */
  onRequestClose: () => void;
}

export function TransferPopup({ visible, onRequestClose, ...content }: TransferPopupProps) {
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={onRequestClose}
      renderBody={() => <Content {...content} />}
    />
  );
}

function Content(props: Omit<TransferPopupProps, 'visible' | 'onRequestClose'>) {
  const { description } = props;
  return (
    <View style={styles.content}>
      {props.icon}
      <Text role="heading" style={styles.title}>
        {props.title}
      </Text>
      {!!description && (
        <Text isHtml={/<\w/.test(description)} style={styles.text}>
          {description}
        </Text>
      )}
      <Button
        title={props.buttonTitle}
        onPress={props.onPress}
        isLoading={props.isLoading}
        testID="btn_transfer_confirm"
      />
      <SecondaryLinkButton
        title={props.linkTitle}
        onPress={props.onLinkPress}
        disabled={props.isLoading}
        testID="transfer_cancel"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: widthPercent(4), paddingVertical: widthPercent(4) },
  title: { ...typography('DomineBold', [5.5, 8]), textAlign: 'center' },
  text: { fontSize: widthPercent(4), lineHeight: widthPercent(6), textAlign: 'center' },
});
