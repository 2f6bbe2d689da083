// Metro gives each lazy screen a chunk of its own, but puts whatever two of them share into the main
// bundle, which every start loads. This splits a finished build again: a start only loads its own
// dependencies, and code that lazy screens share is in chunks that are loaded with them.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createIconSubsets, nameTextFonts } from './web-fonts.mjs';

const address = '/_expo/static/js/web/';

/** The lazy chunk that the entry imports immediately, so every start needs it. */
const startChunk = 'RunningApp';

/**
 * Maximum size of the files of the start. They are compiled in parallel, and the page can react to the
 * user between one and the next.
 */
const startFileSize = 250_000;

/**
 * Lazy chunks that each user needs right after the start or the first sign-in, in the order in which
 * they are loaded. Those of a group are loaded together.
 */
const nextChunks = [
  ['LoginView'],
  ['AppOverlays'],
  ['MainTab', 'StoreSelection'],
  ['HomeSections', 'HomeNotices', 'EasyAndFrequentOrderUI', 'CreditBlock'],
];

/** Smaller files are merged into others: a screen would wait longer for many small files. */
const minSharedFileBytes = 20_000;

/**
 * With this comment Chromium compiles a whole script while it is downloaded, in a thread of its own.
 * Otherwise it compiles each function on its first call, which takes half of the time of a start.
 */
const compileHint = '//# allFunctionsCalledOnLoad\n';

const moduleEnd = /,(\d+),(\[[^\]]*\]|\{.*\})\);$/;
/** How compiled code imports a lazy chunk: by its index in the module's list of dependencies. */
const lazyImport = /\((\w+)\[(\d+)\],\1\.paths/g;

/** Parses a module as Metro has compiled it: `__d(code,id,dependencies);`. */
function readModule(text) {
  const [end, id, list] = moduleEnd.exec(text) ?? [];
  if (!end) throw new Error(`Unknown format of a compiled module: ${text.slice(0, 200)}`);
  const { paths = {}, ...dependencies } = JSON.parse(list);
  const lazyIndexes = new Set([...text.matchAll(lazyImport)].map((call) => call[2]));
  const pick = (isLazy) =>
    Object.keys(dependencies)
      .filter((index) => lazyIndexes.has(index) === isLazy)
      .map((index) => String(dependencies[index]));
  return {
    id,
    code: text.slice(0, -end.length),
    dependencies,
    paths,
    eager: pick(false),
    lazy: pick(true),
  };
}

/** Replaces the addresses of files that were written again under another name. */
function replaceAddresses(text, addresses) {
  const found = [...addresses].filter(([old]) => text.includes(old));
  return found.reduce((result, [old, address]) => result.replaceAll(old, address), text);
}

/** Reads all modules and deletes their files. Workers, which have their own runtime, stay as they are. */
function readModules(folder, addresses) {
  const modules = new Map();
  // Calls like `__r(12);`, which run the first modules and so start the app.
  let firstCalls = '';
  for (const name of readdirSync(folder).filter((one) => one.endsWith('.js'))) {
    const text = replaceAddresses(readFileSync(join(folder, name), 'utf8'), addresses);
    if (!text.startsWith('__d(')) continue;
    const [definitions, ...calls] = text.split(/\n(?=__r\(\d+\);)/);
    if (calls.length > 0) firstCalls = calls.join('\n');
    for (const definition of definitions.split(/\n(?=__d\()/)) {
      const module = readModule(definition);
      modules.set(module.id, module);
    }
    rmSync(join(folder, name));
  }
  return { modules, firstCalls };
}

/** Returns these modules with all their dependencies, except lazy ones. */
function collectDependencies(modules, ids) {
  const collected = new Set(ids);
  for (const id of collected) {
    for (const dependency of modules.get(id).eager) collected.add(dependency);
  }
  return collected;
}

/** Returns the names of the lazy chunks by the ids of their first modules. */
function findChunks(modules) {
  const chunks = new Map();
  for (const { lazy, paths } of modules.values()) {
    for (const id of lazy.filter((one) => modules.has(one))) {
      const name = /([^/]+)-[0-9a-f]{32}\.js$/.exec(paths[id] ?? '')?.[1];
      chunks.set(id, name ?? chunks.get(id) ?? 'chunk');
    }
  }
  return chunks;
}

/** Returns how many bytes chunks would load without needing them if two groups were one file. */
function getMergeCost(one, other) {
  const countOthers = (from, to) => [...from.users].filter((user) => !to.users.has(user)).length;
  return countOthers(one, other) * other.size + countOthers(other, one) * one.size;
}

/** Groups modules that have the same key. */
function groupBy(modules, usersOfModules, getKey) {
  const groups = new Map();
  for (const [id, users] of usersOfModules) {
    const key = getKey(users).join();
    if (!groups.has(key)) groups.set(key, { users: new Set(), ids: [], size: 0 });
    const group = groups.get(key);
    group.users = new Set([...group.users, ...users]);
    group.ids.push(id);
    group.size += modules.get(id).code.length;
  }
  return [...groups.values()];
}

/** Merges each group that is too small for a file into the most similar one. */
function mergeSmallGroups(groups, minBytes) {
  const sorted = [...groups];
  for (;;) {
    sorted.sort((a, b) => a.size - b.size);
    const [smallest, ...others] = sorted;
    if (others.length === 0 || smallest.size >= minBytes) return sorted;
    const costs = others.map((other) => getMergeCost(smallest, other));
    const closest = others[costs.indexOf(Math.min(...costs))];
    closest.users = new Set([...closest.users, ...smallest.users]);
    closest.ids.push(...smallest.ids);
    closest.size += smallest.size;
    sorted.shift();
  }
}

function writeModule({ id, code, dependencies, paths, lazy }, modules) {
  if (lazy.length === 0) return `${code},${id},${JSON.stringify(Object.values(dependencies))});`;
  // The page has the list of files for each lazy chunk. With their names in this file, its own hash
  // would change whenever theirs do.
  const chunkIds = lazy.filter((one) => modules.has(one)).map((one) => [one, one]);
  const list = { ...dependencies, paths: { ...paths, ...Object.fromEntries(chunkIds) } };
  return `${code},${id},${JSON.stringify(list)});`;
}

/** Puts the styles into the page, which otherwise renders nothing until their file is loaded. */
function insertStyles(page, webFolder) {
  return page.replace(/<link rel="stylesheet" href="([^"]+)" \/>/g, (_, path) => {
    const styles = readFileSync(join(webFolder, path), 'utf8');
    return `<style>${styles.replace(/\/\*.*?\*\//gs, '').replace(/\s+/g, ' ')}</style>`;
  });
}

function insertIntoPage(page, lazyFiles, startFiles) {
  const [runtime] = /<script src="[^"]*__expo-metro-runtime[^>]*><\/script>/.exec(page) ?? [];
  if (!runtime) throw new Error('The page of the browser app has no runtime.');
  const { entry, further, firstCalls } = startFiles;
  // Each name once, since most files are needed by several chunks.
  const names = [...new Set(Object.values(lazyFiles).flat())];
  const indexes = Object.entries(lazyFiles).map(([chunk, files]) => [
    chunk,
    files.map((file) => names.indexOf(file)),
  ]);
  const lists = JSON.stringify({ names, chunks: Object.fromEntries(indexes) });
  // As JSON, which the browser doesn't compile.
  const list = `<script type="application/json" id="lazy-files">${lists}</script>`;
  // In a script of its own: a stack trace makes the browser read the whole script of the running code.
  const run = `<script type="module">${firstCalls}</script>`;
  // The entry renders the logo, so on a slow connection it must be loaded before the others.
  const preloads = further.map(
    (file) => `<link rel="preload" href="${file}" as="script" fetchpriority="low" />`,
  );
  const first = `${list}${runtime}<script src="${entry}" defer></script>${run}`;
  return page
    .replace(/<script src="\/_expo\/[^>]*><\/script>/g, '')
    .replace('</body>', () => `${first}${preloads.join('')}</body>`);
}

/** Splits modules into files for the start. The first module is in the last file. */
function splitStart(modules, ids) {
  const files = [];
  let size = startFileSize;
  for (const id of ids.toReversed()) {
    if (size >= startFileSize) {
      files.push([]);
      size = 0;
    }
    files.at(-1).push(id);
    size += modules.get(id).code.length;
  }
  return files;
}

/** Returns which lazy chunks need each of the modules that the start doesn't load. */
function findUsers(modules, chunkIds, isEarly) {
  const users = new Map();
  for (const chunk of chunkIds) {
    for (const id of [...collectDependencies(modules, [chunk])].filter((one) => !isEarly(one))) {
      users.set(id, (users.get(id) ?? new Set()).add(chunk));
    }
  }
  return users;
}

/**
 * Groups modules that the same chunks need. For the dependencies of `nextChunks` only these count: they
 * are loaded before any other chunk needs them, and this way they contain nothing else.
 */
function groupShared(modules, sharedModules, pickNext) {
  const isNext = ([, users]) => pickNext(users).length > 0;
  const group = (some, getKey) =>
    mergeSmallGroups(groupBy(modules, some, getKey), minSharedFileBytes);
  return [
    ...group(sharedModules.filter(isNext), pickNext),
    ...group(
      sharedModules.filter((one) => !isNext(one)),
      (users) => [...users],
    ),
  ];
}

/** Splits the code of a browser build into new files, and writes the list of them into its page. */
export async function splitWebFiles(root, webFolder) {
  const folder = join(webFolder, address);
  const iconFonts = await createIconSubsets(root, webFolder);
  const { modules, firstCalls } = readModules(folder, iconFonts.addresses);
  const write = (name, ids, hint = '') => {
    const lines = ids.map((id) => writeModule(modules.get(id), modules));
    const content = `${hint}${lines.join('\n')}`;
    const file = `${name}-${createHash('md5').update(content).digest('hex')}.js`;
    writeFileSync(join(folder, file), content);
    return address + file;
  };

  const chunks = findChunks(modules);
  const startId = [...chunks.keys()].find((id) => chunks.get(id) === startChunk);
  const entry = collectDependencies(modules, firstCalls.match(/\d+/g));
  const start = collectDependencies(modules, [...entry, startId]);
  const entryFile = write('index', [...entry], compileHint);
  // The first module of a chunk is in its last file, since it may run as soon as it is loaded.
  const rest = [startId, ...[...start].filter((id) => id !== startId && !entry.has(id))];
  const further = splitStart(modules, rest).map((ids) => write(startChunk, ids, compileHint));

  const lazyIds = [...chunks.keys()].filter((id) => !start.has(id));
  const users = [...findUsers(modules, lazyIds, (id) => start.has(id))];
  // For the same reason the first module of a lazy chunk is never in a shared file.
  const pickNext = (ids) => {
    const names = [...ids].map((id) => chunks.get(id));
    return nextChunks.filter((group) => group.some((name) => names.includes(name)));
  };
  const isShared = ([id, ids]) => !chunks.has(id) && (ids.size > 1 || pickNext(ids).length > 0);
  const shared = groupShared(modules, users.filter(isShared), pickNext).map((group) => ({
    users: group.users,
    file: write('shared', group.ids),
  }));
  const unshared = users.filter((one) => !isShared(one));
  const filesOf = (chunk) => [
    ...further,
    ...shared.filter((one) => one.users.has(chunk)).map((one) => one.file),
    write(
      chunks.get(chunk),
      unshared.filter((one) => one[1].has(chunk)).map(([id]) => id),
    ),
  ];
  const lazyFiles = Object.fromEntries(lazyIds.map((chunk) => [chunk, filesOf(chunk)]));
  lazyFiles[startId] = further;

  const pageFile = join(webFolder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const withStyles = nameTextFonts(insertStyles(page, webFolder), webFolder).replace(
    '</head>',
    () => `${iconFonts.styles}</head>`,
  );
  const startFiles = { entry: entryFile, further, firstCalls };
  writeFileSync(pageFile, insertIntoPage(withStyles, lazyFiles, startFiles));
}
