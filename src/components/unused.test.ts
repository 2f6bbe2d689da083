import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** What each module of the app imports. One with a file for each target counts as one module. */
function readImports(): Map<string, string[]> {
  const others = /\.test\.|\/testing\/|^screens\/gallery\//;
  const files = readdirSync('src', { encoding: 'utf8', recursive: true });
  const imports = new Map<string, string[]>();
  for (const file of files.filter((name) => /\.tsx?$/.test(name) && !others.test(name))) {
    const name = file.replace(/(\/index)?(\.(native|web|ios|android))?\.tsx?$/, '');
    const text = readFileSync(join('src', file), 'utf8');
    const paths = [...text.matchAll(/(?:from |import |import\(\s*)'([#.][^']*)'/g)].map(
      ([, path = '']) => (path.startsWith('#/') ? path.slice(2) : join(file, '..', path)),
    );
    imports.set(name, [...(imports.get(name) ?? []), ...paths]);
  }
  return imports;
}

test('what no screen draws lies in a folder named spare, and nothing else does', () => {
  const imports = readImports();
  const used = new Set(['app/App', 'app/headless-task']);
  for (const name of used) for (const next of imports.get(name) ?? []) used.add(next);
  const names = [...imports.keys()].filter((name) =>
    /^(components|design-system|hooks)\//.test(name),
  );
  const isInUnused = (name: string) => name.includes('/unused/');
  expect({
    unused: names.filter((name) => !used.has(name) && !isInUnused(name)),
    noLongerUnused: names.filter((name) => used.has(name) && isInUnused(name)),
  }).toEqual({ unused: [], noLongerUnused: [] });
});
