import { useState } from 'react';
import { appState } from '#/platform/app-state';

/** Returns whether a confirmation is open, for the component that renders it. */
export function useConfirmationPopup() {
  const [showConfirmationPopUp, setShowConfirmationModal] = useState(false);
  const [showNewStoreConfirmationPopUp, setNewStore] = useState(false);
  return {
    showConfirmationPopUp,
    setShowConfirmationModal,
    showConfirmationModal: () => setShowConfirmationModal(true),
    closeConfirmationModal: () => setShowConfirmationModal(false),
    /** True while the pop-up is open that explains how to add a store by phone. */
    showNewStoreConfirmationPopUp,
    showNewStoreConfirmationModal: () => setNewStore(true),
    closeNewStoreConfirmationModal: () => setNewStore(false),
    handleExitApp: () => {
      setShowConfirmationModal(false);
      appState.end();
    },
  };
}

/**
 * Returns whether the message about a store's enrolment is open, for the component that renders it.
 */
export function useJiraStatusConfirmationPopup() {
  const [showJiraStatusConfirmationPopUp, setShowJiraStatusConfirmationModal] = useState(false);
  return {
    showJiraStatusConfirmationPopUp,
    setShowJiraStatusConfirmationModal,
    closeJiraStatusConfirmationModal: () => setShowJiraStatusConfirmationModal(false),
  };
}
