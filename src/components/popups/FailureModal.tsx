import { StyleSheet } from 'react-native';
import { color } from '#/components/theme/colors';
import { DomineBold, SourceSansProRegular } from '#/components/theme/fonts';
import { ClearAllConfirmation, type ClearAllConfirmationProps } from './ClearAllConfirmation';

type Renamed = 'primaryBtnTitle' | 'secondaryBtnTitle' | 'onPrimaryPress' | 'onContinue';

interface FailureModalProps extends Omit<ClearAllConfirmationProps, Renamed> {
  /** This button closes the sheet, or calls `primaryButtonPress` if `isCallHelpLine` is set. */
  primaryButtonText?: string;
  primaryButtonPress?: () => void;
  secondaryButtonText?: string;
  secondaryButtonPress?: () => void;
}

/** The confirmation sheet styled as an error. */
export function FailureModal({
  primaryButtonText,
  primaryButtonPress,
  secondaryButtonText,
  secondaryButtonPress,
  ...sheet
}: FailureModalProps) {
  return (
    <ClearAllConfirmation
      {...sheet}
      primaryBtnTitle={primaryButtonText}
      onPrimaryPress={primaryButtonPress}
      secondaryBtnTitle={secondaryButtonText}
      onContinue={secondaryButtonPress}
      mainContainerStyle={styles.sheet}
      iconStyle={styles.icon}
      iconContainerStyle={styles.disc}
      titleStyle={styles.title}
      descriptionTextStyle={styles.description}
      bottomButtonRow={styles.buttons}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { paddingVertical: 18, paddingHorizontal: 19 },
  icon: { fontSize: 32, color: color._DA291C },
  disc: { padding: 16, borderRadius: 40, backgroundColor: color._FCEBEA },
  title: {
    fontFamily: DomineBold,
    fontSize: 20,
    lineHeight: 32,
    color: color._0073da,
  },
  description: { fontFamily: SourceSansProRegular, fontSize: 18, lineHeight: 24 },
  // The highlighted button is above the secondary one.
  buttons: { flexDirection: 'column-reverse', flexWrap: 'nowrap', alignItems: 'stretch' },
});
