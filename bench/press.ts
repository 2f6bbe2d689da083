import type { Page } from 'playwright-core';

/**
 * From the press until the frame after what it changes has changed, in milliseconds. Of several
 * elements the one in this place is taken, or else the last.
 */
export function press(page: Page, button: string, changing: string, place = 0): Promise<number> {
  return page.evaluate(
    ([button, changing, place]) =>
      new Promise<number>((resolve) => {
        // Methods: the page has no helper for the names that the compiler gives to functions.
        const watch = {
          start: performance.now(),
          find(selector: string) {
            return [...document.querySelectorAll<HTMLElement>(selector)].slice(0, place + 1).pop();
          },
          read() {
            const element = watch.find(changing);
            return element instanceof HTMLInputElement ? element.value : element?.textContent;
          },
          before: undefined as string | null | undefined,
          look() {
            if (watch.read() === watch.before) requestAnimationFrame(watch.look);
            else setTimeout(() => resolve(performance.now() - watch.start));
          },
        };
        watch.before = watch.read();
        watch.find(button)?.click();
        requestAnimationFrame(watch.look);
      }),
    [button, changing, place] as const,
  );
}
