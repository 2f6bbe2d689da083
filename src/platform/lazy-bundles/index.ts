import { wait } from '#/utils/deferred';

type LoadBundle = (path: string) => Promise<void>;

/** Which files hold a late part of the app: places in the list of names. */
interface LateFiles {
  names: string[];
  parts: Record<string, number[]>;
}

const retryTime = 2_000;

/** The bundler's own hook, which every `import()` goes through. */
const bundler = globalThis as typeof globalThis & { __loadBundleAsync?: LoadBundle };

/** What the page of the build knows. In development each late part is a file of its own. */
function readLateFiles(): LateFiles {
  const text = document.getElementById('late-files')?.textContent;
  return text ? JSON.parse(text) : { names: [], parts: {} };
}

let lateFiles: LateFiles | undefined;

function findFiles(path: string): string[] {
  lateFiles ??= readLateFiles();
  const { names, parts } = lateFiles;
  return parts[path]?.flatMap((place) => names[place] ?? []) ?? [path];
}

/** Lets the browser fetch a file that may not run yet. */
function fetchEarly(file: string): void {
  const link = document.createElement('link');
  document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href: file }));
}

/**
 * A browser gets the code of a part of the app when it is first shown. While there is no connection
 * that part has to wait; a failed `import()` would take the whole page down.
 */
export function retryLazyBundles(): void {
  const load = bundler.__loadBundleAsync;
  if (!load) return;

  async function loadWhenReachable(file: string): Promise<void> {
    try {
      await load?.(file);
    } catch {
      await wait(retryTime);
      await loadWhenReachable(file);
    }
  }

  bundler.__loadBundleAsync = async (path) => {
    const files = findFiles(path);
    const own = files.pop();
    if (!own) return;
    if (files.length > 0) fetchEarly(own);
    await Promise.all(files.map(loadWhenReachable));
    // A part that is there is run at once when somebody asks for it, so what it needs comes first.
    await loadWhenReachable(own);
  };
}
