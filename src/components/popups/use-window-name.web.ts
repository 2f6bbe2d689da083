import { useEffect, useId } from 'react';

export type UseWindowName = (name: string | undefined) => { id: string } | undefined;

/** Elements that can name a window, the best first. */
const candidates = [
  'h1, h2, h3, h4, h5, h6, [role=heading]',
  '[dir=auto]:not(button *, [role=button] *)',
  'input[placeholder], [role=progressbar][aria-label]',
  '[dir=auto]',
];

function wordsOf(element: Element): string {
  const hint = element.getAttribute('placeholder') ?? element.getAttribute('aria-label');
  return (element.textContent || hint || '').trim();
}

function findName(content: Element): string | undefined {
  const elements = candidates.flatMap((selector) => [...content.querySelectorAll(selector)]);
  // Icons are glyphs of a font, which are hidden from screen readers.
  const visibleElements = elements.filter((element) => !element.closest('[aria-hidden=true]'));
  return visibleElements.map(wordsOf).find(Boolean);
}

/**
 * Returns the accessibility props that name a window. The content may be loaded later, and change.
 */
export const useWindowName: UseWindowName = (name) => {
  const id = useId();
  useEffect(() => {
    const content = name ? null : document.getElementById(id);
    if (!content) return;
    const update = () => {
      const found = findName(content);
      if (found && found !== content.ariaLabel) content.setAttribute('aria-label', found);
    };
    update();
    const observer = new MutationObserver(update);
    observer.observe(content, { childList: true, subtree: true, characterData: true });
    return () => observer.disconnect();
  }, [id, name]);
  return { id };
};
