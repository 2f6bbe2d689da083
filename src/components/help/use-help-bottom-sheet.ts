import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { InstrumentationKeys } from '#/constants';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import { hideHelpBottomSheetAction } from '#/state/help-bottom-sheet/reducer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Opens and closes a help sheet: by its own button, or when all sheets are asked to open. */
export function useHelpBottomSheet() {
  const dispatch = useAppDispatch();
  const { isWhatsAPPEnabled } = useFeatureFlagHook();
  const { isTooltipTutorialSteps: hasTopics, showFloatingIcon } = useLocalFeatureFlag();
  const isRequested = useAppSelector((state) => state.helpBottomSheet.shouldShowHelpBottomSheet);
  const [visible, setVisible] = useState(isRequested);
  const [wasRequested, setWasRequested] = useState(isRequested);
  if (isRequested !== wasRequested) {
    setWasRequested(isRequested);
    setVisible(isRequested);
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

  // Resets the request, since the next one only has an effect if it changes the state.
  const change = (isOpen: boolean) => {
    dispatch(hideHelpBottomSheetAction);
    setVisible(isOpen);
  };
  return {
    // A request opens the sheets of all mounted screens, also of those below this one.
    visible: visible && isFocused,
    shouldShowFloatingIcon: isWhatsAPPEnabled || hasTopics || showFloatingIcon,
    onShowModal: () => change(true),
    onCloseModal: () => change(false),
  };
}
