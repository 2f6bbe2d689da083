import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { lazyComponent } from '#/components/layout/lazy-component';
import { HelpBottomSheetFloatingIcon } from './HelpBottomSheetFloatingIcon';
import { useHelpBottomSheet } from './use-help-bottom-sheet';

// Most users never ask for help, and the button stands on the first screen.
const HelpBottomSheetPanel = lazyComponent(
  async () => (await import('./HelpBottomSheetPanel')).HelpBottomSheetPanel,
);

interface HelpBottomSheetProps {
  /** Laid over the place of the floating button. */
  style?: StyleProp<ViewStyle>;
  /** Classic design: whom to call. */
  showHelpline?: boolean;
  /** Classic design: the answers and the requests, in countries that have them. */
  showTopics?: boolean;
  /** The button shows in every country. */
  shouldShowHelpIcon?: boolean;
  /** Offers what is offered to those who are not signed in. */
  enablePreLogin?: boolean;
  /** Leaves out the floating button, so that it doesn't cover what lies below. */
  isButtonHidden?: boolean;
  testID?: string;
}

/** A floating button that opens all ways to get help. */
export function HelpBottomSheet({
  style,
  showHelpline = true,
  showTopics = false,
  shouldShowHelpIcon = false,
  enablePreLogin = false,
  isButtonHidden = false,
  testID = '',
}: HelpBottomSheetProps) {
  const { visible, shouldShowFloatingIcon, onShowModal, onCloseModal } = useHelpBottomSheet();
  return (
    <View testID={testID} style={{ pointerEvents: 'box-none' }}>
      {!isButtonHidden && (shouldShowHelpIcon || shouldShowFloatingIcon) && (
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
