import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import type { FilterElement, FilterListItem } from '#/constants';
import type { RecordId } from '#/types/common';

import { invokeAsync } from '#/utils/deferred';
import { createSelection } from './selection-sections';

interface Selection {
  list: FilterListItem[];
  selectedId?: RecordId | null;
  /** The screen's sections are created again when this changes, or the id. */
  cause: unknown;
  setSections: (sections: FilterElement[]) => void;
}

/**
 * Passes the sections of a selection sheet to its screen, and clears the selection when the user
 * leaves the sheet or the screen.
 */
export function useSelectionSections({ list, selectedId, cause, setSections }: Selection): void {
  const navigation = use(NavigationContext);
  const install = useEffectEvent((id?: RecordId | null) => setSections(createSelection(list, id)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cause is what the rows are made from
  useEffect(() => {
    const timer = invokeAsync(() => install(selectedId));
    return () => {
      clearTimeout(timer);
      install();
    };
  }, [selectedId, cause]);
  useEffect(() => navigation?.addListener('blur', () => install()), [navigation]);
}
