import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import type { FilterElement, FilterListItem } from '#/constants';
import type { RecordId } from '#/types/common';
import { invokeAsync } from '#/utils/deferred';
import { createSelection } from './selection-sections';

interface Selection {
  list: FilterListItem[];
  selectedId?: RecordId | null;
  /** The sections are created again when this or `selectedId` changes. */
  updateKey: unknown;
  setSections: (sections: FilterElement[]) => void;
}

/**
 * Passes the sections of a selection sheet to its screen, and clears the selection when the user
 * leaves the sheet or the screen.
 */
export function useSelectionSections({
  list,
  selectedId,
  updateKey,
  setSections,
}: Selection): void {
  const navigation = use(NavigationContext);
  const showSections = useEffectEvent((id?: RecordId | null) =>
    setSections(createSelection(list, id)),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: creates the sections again when `updateKey` changes
  useEffect(() => {
    const timer = invokeAsync(() => showSections(selectedId));
    return () => {
      clearTimeout(timer);
      showSections();
    };
  }, [selectedId, updateKey]);
  useEffect(() => navigation?.addListener('blur', () => showSections()), [navigation]);
}
