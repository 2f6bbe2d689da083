type LoadBundle = (path: string) => Promise<void>;

const retryTime = 2_000;

/** The bundler's own hook: every `import()` goes through it. */
const bundler = globalThis as typeof globalThis & { __loadBundleAsync?: LoadBundle };

/**
 * A browser gets the code of a part of the app when it is first shown. While there is no connection
 * that part has to wait; a failed `import()` would take the whole page down.
 */
export function waitForLateCode(): void {
  const load = bundler.__loadBundleAsync;
  if (!load) return;
  bundler.__loadBundleAsync = async function loadWhenReachable(path) {
    try {
      await load(path);
    } catch {
      await new Promise((resolve) => setTimeout(resolve, retryTime));
      await loadWhenReachable(path);
    }
  };
}
