import { useEffect, useId } from 'react';

export type UseWindowName = (name: string | undefined) => { id: string } | undefined;

/** What can name a window, the best first. */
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
  // Signs are hidden letters of a font.
  const spoken = elements.filter((element) => !element.closest('[aria-hidden=true]'));
  return spoken.map(wordsOf).find(Boolean);
}

/**
 * Gives a window the name by which a screen reader announces it. The content may come later, and
 * change. What the hook returns goes to the window.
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
