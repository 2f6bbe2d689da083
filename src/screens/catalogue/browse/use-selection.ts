import { useState } from 'react';
import type { FilterElement } from '#/constants';
import type { FilterUpdate } from '#/hooks/ui/multi-filter';
import { clearFilterSelections } from '#/utils/orders/filter-sections';

/** The rows of a selection sheet, with the marked one. */
export function useSelection() {
  const [sections, setSections] = useState<FilterElement[]>([]);
  const marked = sections.flatMap(({ list, selected }) =>
    typeof selected === 'number' ? (list[selected] ?? []) : [],
  );
  return {
    sections,
    setSections,
    markedItem: marked[0],
    /** True for a button that is off. */
    disableButtons: { clearAll: marked.length === 0, showResults: marked.length === 0 },
    mark: ({ index, item }: FilterUpdate) =>
      setSections((current) =>
        current.map((section, position) => {
          if (position !== index) return section;
          const selected = section.list.findIndex(({ sequence }) => sequence === item?.sequence);
          return { ...section, selected };
        }),
      ),
    clear: () => setSections(clearFilterSelections),
  };
}
