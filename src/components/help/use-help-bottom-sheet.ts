import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { InstrumentationKeys } from '#/constants';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import { hideHelpBottomSheetAction } from '#/state/help-bottom-sheet/reducer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Whether a help sheet is open: by its own button, or because all of them were asked to open. */
export function useHelpBottomSheet() {
  const dispatch = useAppDispatch();
  const { isWhatsAPPEnabled } = useFeatureFlagHook();
  const { isTooltipTutorialSteps, showFloatingIcon } = useLocalFeatureFlag();
  const isAsked = useAppSelector((state) => state.helpBottomSheet.shouldShowHelpBottomSheet);
  const [visible, setVisible] = useState(isAsked);
  const [wasAsked, setWasAsked] = useState(isAsked);
  if (isAsked !== wasAsked) {
    setWasAsked(isAsked);
    setVisible(isAsked);
  }
  // A browser loads the sheet after the press. If the user has left the screen meanwhile, the sheet
  // must not be open on return.
  const isFocused = useIsFocused();
  const [wasFocused, setWasFocused] = useState(isFocused);
  if (isFocused !== wasFocused) {
    setWasFocused(isFocused);
    if (!isFocused) setVisible(false);
  }

  useEffect(() => {
    if (isWhatsAPPEnabled === undefined) return;
    setUserData(InstrumentationKeys.WhatsAPPEnabled, isWhatsAPPEnabled);
    setUserVarsFS({ whatsAPPEnabled: isWhatsAPPEnabled });
  }, [isWhatsAPPEnabled]);

  // Whoever asks next makes a change only if nobody is asking now.
  const change = (isOpen: boolean) => {
    dispatch(hideHelpBottomSheetAction);
    setVisible(isOpen);
  };
  return {
    // All sheets are asked to open at once, also those of the screens below this one.
    visible: visible && isFocused,
    shouldShowFloatingIcon: isWhatsAPPEnabled || isTooltipTutorialSteps || showFloatingIcon,
    onShowModal: () => change(true),
    onCloseModal: () => change(false),
  };
}
