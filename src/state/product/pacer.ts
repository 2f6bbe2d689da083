/** Milliseconds. A frame of a phone: longer work is felt as a stutter. */
const longestStretch = 16;

/**
 * Long work calls this between its pieces: touches and drawing get their turn when it is time. The
 * first call always gives way, since what led to the work has taken time too.
 */
export function createPacer(): () => Promise<void> {
  let startedAt = 0;
  return async () => {
    if (Date.now() - startedAt < longestStretch) return;
    await new Promise((resolve) => setTimeout(resolve, 0));
    startedAt = Date.now();
  };
}
