import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { lazyComponent } from '#/components/layout/lazy-component';
import { HelpBottomSheetFloatingIcon } from './HelpBottomSheetFloatingIcon';
import { useHelpBottomSheet } from './use-help-bottom-sheet';

// Loaded on the first press, since most users never open the help and the button is on the first
// screen.
const HelpBottomSheetPanel = lazyComponent(
  async () => (await import('./HelpBottomSheetPanel')).HelpBottomSheetPanel,
);

interface HelpBottomSheetProps {
  /** Merged over the position of the floating button. */
  style?: StyleProp<ViewStyle>;
  /** Classic design: shows the helpline. */
  showHelpline?: boolean;
  /** Classic design: shows the FAQ and the support requests, in countries that have them. */
  showTopics?: boolean;
  /** Shows the button in every country. */
  shouldShowHelpIcon?: boolean;
  /** Shows the help options for users who aren't signed in. */
  enablePreLogin?: boolean;
  testID?: string;
}

/** A floating button that opens the sheet with all help options. */
export function HelpBottomSheet({
  style,
  showHelpline = true,
  showTopics = false,
  shouldShowHelpIcon = false,
  enablePreLogin = false,
  testID = '',
}: HelpBottomSheetProps) {
  const { visible, shouldShowFloatingIcon, onShowModal, onCloseModal } = useHelpBottomSheet();
  return (
    <View testID={testID} style={{ pointerEvents: 'box-none' }}>
      {(shouldShowHelpIcon || shouldShowFloatingIcon) && (
        <HelpBottomSheetFloatingIcon onShowModal={onShowModal} style={style} />
      )}
      {visible && (
        <HelpBottomSheetPanel
          showHelpline={showHelpline}
          showTopics={showTopics}
          enablePreLogin={enablePreLogin}
          onCloseModal={onCloseModal}
        />
      )}
    </View>
  );
}
