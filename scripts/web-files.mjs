// The bundler gives each late screen a file of its own, but puts whatever two of them share into one
// that every start loads. This sorts the modules of a finished build anew: a start loads what it needs
// itself, and a late screen brings what it shares with others.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { cutIconFonts, nameTextFonts } from './web-fonts.mjs';

const address = '/_expo/static/js/web/';

/** What the entry asks for at once, and so belongs to every start. */
const startPart = 'RunningApp';

/**
 * The code of the start comes in files of this size. They are compiled side by side, and the page can
 * answer between one and the next.
 */
const startFileSize = 250_000;

/** Late parts that everybody needs right after the start, or after the first sign-in. */
const nextParts = [
  'AppOverlays',
  'LoginView',
  'StoreSelection',
  'MainTab',
  'HomeSections',
  'HomeNotices',
  'EasyOrderSection',
];

/** Bytes below which a file joins another one: a screen would wait longer for many small files. */
const minSharedFileBytes = 30_000;

/** The same for the next parts, which get less that they don't need. */
const minNextFileBytes = 10_000;

/**
 * Chromium compiles a script so marked as a whole, while it arrives and beside the page's own work.
 * Otherwise the page compiles each function when it is first called, which is half of a start.
 */
const compileHint = '//# allFunctionsCalledOnLoad\n';

const moduleEnd = /,(\d+),(\[[^\]]*\]|\{.*\})\);$/;
/** How compiled code asks for a late part: by its place in the module's list of needs. */
const lateCall = /\((\w+)\[(\d+)\],\1\.paths/g;

function readModule(text) {
  const [end, id, list] = moduleEnd.exec(text) ?? [];
  if (!end) throw new Error(`The bundler writes modules in a new way: ${text.slice(0, 200)}`);
  const { paths = {}, ...needs } = JSON.parse(list);
  const latePlaces = new Set([...text.matchAll(lateCall)].map((call) => call[2]));
  const pick = (isLate) =>
    Object.keys(needs)
      .filter((place) => latePlaces.has(place) === isLate)
      .map((place) => String(needs[place]));
  return { id, code: text.slice(0, -end.length), needs, paths, now: pick(false), late: pick(true) };
}

/** Lets a module ask for another file than the one that the bundler has named. */
function replaceAddresses(text, addresses) {
  const places = [...addresses].filter(([old]) => text.includes(old));
  return places.reduce((result, [old, address]) => result.replaceAll(old, address), text);
}

/** Takes the modules out of their files. Workers have a runtime of their own and stay as they are. */
function takeModules(folder, addresses) {
  const modules = new Map();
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

/** The modules that run with these ones, without what they ask for later. */
function reach(modules, ids) {
  const reached = new Set(ids);
  for (const id of reached) {
    for (const need of modules.get(id).now) reached.add(need);
  }
  return reached;
}

/** The ids of the late parts with their names. */
function findParts(modules) {
  const parts = new Map();
  for (const { late, paths } of modules.values()) {
    for (const id of late.filter((one) => modules.has(one))) {
      const name = /([^/]+)-[0-9a-f]{32}\.js$/.exec(paths[id] ?? '')?.[1];
      parts.set(id, name ?? parts.get(id) ?? 'part');
    }
  }
  return parts;
}

/** What it costs to load two groups as one: the bytes that a part gets without needing them. */
function costOfJoining(one, other) {
  const strangers = (from, to) => [...from.users].filter((user) => !to.users.has(user)).length;
  return strangers(one, other) * other.size + strangers(other, one) * one.size;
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

/** A group too small for a file joins the most alike. */
function joinSmall(groups, minBytes) {
  const sorted = [...groups];
  for (;;) {
    sorted.sort((a, b) => a.size - b.size);
    const [smallest, ...others] = sorted;
    if (others.length === 0 || smallest.size >= minBytes) return sorted;
    const costs = others.map((other) => costOfJoining(smallest, other));
    const closest = others[costs.indexOf(Math.min(...costs))];
    closest.users = new Set([...closest.users, ...smallest.users]);
    closest.ids.push(...smallest.ids);
    closest.size += smallest.size;
    sorted.shift();
  }
}

function writeModule({ id, code, needs, paths, late }, modules) {
  if (late.length === 0) return `${code},${id},${JSON.stringify(Object.values(needs))});`;
  // The page knows which files a late part needs. Naming them here would change this file with them.
  const partIds = late.filter((one) => modules.has(one)).map((one) => [one, one]);
  const list = { ...needs, paths: { ...paths, ...Object.fromEntries(partIds) } };
  return `${code},${id},${JSON.stringify(list)});`;
}

/** Puts the styles into the page, which would wait for their file before it draws anything. */
function insertStyles(page, webFolder) {
  return page.replace(/<link rel="stylesheet" href="([^"]+)" \/>/g, (_, path) => {
    const styles = readFileSync(join(webFolder, path), 'utf8');
    return `<style>${styles.replace(/\/\*.*?\*\//gs, '').replace(/\s+/g, ' ')}</style>`;
  });
}

function insertIntoPage(page, lateFiles, startFiles) {
  const [runtime] = /<script src="[^"]*__expo-metro-runtime[^>]*><\/script>/.exec(page) ?? [];
  if (!runtime) throw new Error('The page of the browser app has no runtime.');
  const { entry, further, firstCalls } = startFiles;
  // Each name once: most files are needed by several parts.
  const names = [...new Set(Object.values(lateFiles).flat())];
  const places = Object.entries(lateFiles).map(([part, files]) => [
    part,
    files.map((file) => names.indexOf(file)),
  ]);
  const lists = JSON.stringify({ names, parts: Object.fromEntries(places) });
  // As data, which the browser needn't compile.
  const list = `<script type="application/json" id="late-files">${lists}</script>`;
  // Not in the entry's own file: whoever asks where the program stands has all of that read once more.
  const run = `<script type="module">${firstCalls}</script>`;
  // The entry draws the first picture; what follows may not take its place on a slow line.
  const preloads = further.map(
    (file) => `<link rel="preload" href="${file}" as="script" fetchpriority="low" />`,
  );
  const first = `${list}${runtime}<script src="${entry}" defer></script>${run}`;
  return page
    .replace(/<script src="\/_expo\/[^>]*><\/script>/g, '')
    .replace('</body>', () => `${first}${preloads.join('')}</body>`);
}

/** Puts modules into files of the start; the first module comes into the last one. */
function divide(modules, ids) {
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

/** Tells for each module that isn't there from the start which late parts need it. */
function findUsers(modules, partIds, isEarly) {
  const users = new Map();
  for (const part of partIds) {
    for (const id of [...reach(modules, [part])].filter((one) => !isEarly(one))) {
      users.set(id, (users.get(id) ?? new Set()).add(part));
    }
  }
  return users;
}

/**
 * Modules that the same parts need stand together. For what the next parts need only they count: it is
 * there by the time that another part asks for it, and they get nothing that they don't need.
 */
function groupShared(modules, sharedModules, nextIds) {
  const pickNext = (users) => nextIds.filter((id) => users.has(id));
  const isNext = ([, users]) => pickNext(users).length > 0;
  const others = sharedModules.filter((one) => !isNext(one));
  return [
    ...joinSmall(groupBy(modules, sharedModules.filter(isNext), pickNext), minNextFileBytes),
    ...joinSmall(
      groupBy(modules, others, (users) => [...users]),
      minSharedFileBytes,
    ),
  ];
}

/** Sorts the code of a browser build into new files, and tells its page which to load for what. */
export async function sortWebFiles(root, webFolder) {
  const folder = join(webFolder, address);
  const iconFonts = await cutIconFonts(root, webFolder);
  const { modules, firstCalls } = takeModules(folder, iconFonts.addresses);
  const write = (name, ids, hint = '') => {
    const lines = ids.map((id) => writeModule(modules.get(id), modules));
    const content = `${hint}${lines.join('\n')}`;
    const file = `${name}-${createHash('md5').update(content).digest('hex')}.js`;
    writeFileSync(join(folder, file), content);
    return address + file;
  };

  const parts = findParts(modules);
  const startId = [...parts.keys()].find((id) => parts.get(id) === startPart);
  const entry = reach(modules, firstCalls.match(/\d+/g));
  const start = reach(modules, [...entry, startId]);
  const entryFile = write('index', [...entry], compileHint);
  // The first module of a part stands in its last file: it may be asked for as soon as it is there.
  const rest = [startId, ...[...start].filter((id) => id !== startId && !entry.has(id))];
  const further = divide(modules, rest).map((ids) => write(startPart, ids, compileHint));

  const lateIds = [...parts.keys()].filter((id) => !start.has(id));
  const users = [...findUsers(modules, lateIds, (id) => start.has(id))];
  // For the same reason a late part's first module stands in the own files of all that need it.
  const isShared = ([id, { size }]) => size > 1 && !parts.has(id);
  const nextIds = lateIds.filter((id) => nextParts.includes(parts.get(id)));
  const shared = groupShared(modules, users.filter(isShared), nextIds).map((group) => ({
    users: group.users,
    file: write('shared', group.ids),
  }));
  const own = users.filter((one) => !isShared(one));
  const filesOf = (part) => [
    ...further,
    ...shared.filter((one) => one.users.has(part)).map((one) => one.file),
    write(
      parts.get(part),
      own.filter((one) => one[1].has(part)).map(([id]) => id),
    ),
  ];
  const lateFiles = Object.fromEntries(lateIds.map((part) => [part, filesOf(part)]));
  lateFiles[startId] = further;

  const pageFile = join(webFolder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const withStyles = nameTextFonts(insertStyles(page, webFolder), webFolder).replace(
    '</head>',
    () => `${iconFonts.styles}</head>`,
  );
  const startFiles = { entry: entryFile, further, firstCalls };
  writeFileSync(pageFile, insertIntoPage(withStyles, lateFiles, startFiles));
}
