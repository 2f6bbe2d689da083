import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import type { FilterElement, FilterListItem } from '#/constants';
import type { RecordId } from '#/domain/pricing/types';
import { invokeAsync } from '#/utils/deferred';
import { createSelection } from './selection-sections';

interface Selection {
  list: FilterListItem[];
  selectedId?: RecordId | null;
  /** A change of this makes the screen's sections again, as a change of the id does. */
  cause: unknown;
  setSections: (sections: FilterElement[]) => void;
}

/**
 * Gives the screen the sections of its selection sheet, and takes the mark away again when the sheet
 * or the screen is left.
 */
export function useInstalledSelection({ list, selectedId, cause, setSections }: Selection): void {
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
