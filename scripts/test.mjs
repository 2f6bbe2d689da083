import { mkdirSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import {
  buildGallery,
  buildPhoneScript,
  buildWeb,
  findChromium,
  getStartSize,
  install,
  main,
  root,
  run,
  webFolder,
} from './lib.mjs';
import { checkNativeProjects } from './native-projects.mjs';

let passed = 0;
const failed = [];
const flaky = [];

/** What went wrong, or nothing. */
const findProblem = (work) =>
  work().then(
    (result) => (result && result.code !== 0 ? result.output : undefined),
    (error) => error.message,
  );

function report(name, start, problem) {
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  if (problem === undefined) passed += 1;
  else failed.push(name);
  console.log(`${problem === undefined ? 'ok  ' : 'FAIL'}  ${name} (${seconds} s)`);
  if (problem !== undefined) console.log(`\n${problem.trim()}\n`);
}

async function check(name, work) {
  const start = Date.now();
  const problem = await findProblem(work);
  report(name, start, problem);
  return problem === undefined;
}

/** Thousands of bytes that a start may load. If it loads more, it has imported a late screen. */
const maxStartKb = 2100;

async function checkStartSize() {
  const size = getStartSize();
  if (size > maxStartKb) {
    throw new Error(`A start loads ${size} kB of script, ${size - maxStartKb} more than it may.`);
  }
}

/** More files than this fail for a reason, not by chance. */
const maxFlakyFiles = 3;

/** Runs tests without a browser. A file that fails is run once more by itself, and named when it passes then. */
async function runJest(...options) {
  const first = await run('jest', [...options, '--ci', '--silent', '--forceExit']);
  const files = new Set(
    [...first.output.matchAll(/^FAIL .*?(\S+\.tsx?)/gm)].map(([, file]) => file),
  );
  if (first.code === 0 || files.size === 0 || files.size > maxFlakyFiles) return first;
  const second = await run('jest', [
    ...options,
    '--ci',
    '--silent',
    '--runInBand',
    '--forceExit',
    '--runTestsByPath',
    ...files,
  ]);
  if (second.code !== 0) return second;
  flaky.push(...files);
  console.log(`Tests that failed at first:\n\n${first.output.trim()}\n`);
  return second;
}

/** A browser test keeps one core busy, and another one now and then: more at once take no less time. */
const browsersAtOnce = Math.max(1, Math.round(availableParallelism() * 0.6));

/**
 * Runs the files side by side. One that fails is run once more when the machine has nothing else to do:
 * if it passes then, it is named as unsteady and stops nobody.
 */
async function checkInBrowser(builds) {
  // The test that presses at random presses the same each time here, and not for long.
  const env = { CHROMIUM_PATH: await findChromium(), SHORT_LIVES: '1', SEED: '1', SECONDS: '45' };
  const runFile = (file) =>
    run('tsx', ['--test', join('e2e', file)], { env: { ...env, STATIC_FOLDER: builds[file] } });
  const waiting = Object.keys(builds);
  const again = [];

  async function takeNext() {
    const file = waiting.shift();
    if (!file) return;
    const start = Date.now();
    const problem = await findProblem(() => runFile(file));
    if (problem === undefined) report(`e2e/${file}`, start);
    else again.push({ file, problem });
    await takeNext();
  }
  await Promise.all(Array.from({ length: browsersAtOnce }, takeNext));

  for (const { file, problem } of again) {
    const name = `e2e/${file}`;
    if (!(await check(name, () => runFile(file)))) continue;
    flaky.push(name);
    console.log(`      It failed at first:\n\n${problem.trim()}\n`);
  }
}

const galleryTest = 'gallery.test.ts';

/** Tests that begin first: one of them that began last would go on alone when all others have ended. */
const longTests = [
  galleryTest,
  'faults.test.ts',
  'routes.test.ts',
  'session.test.ts',
  'checkout.test.ts',
  'search.test.ts',
  'reward-checkout.test.ts',
  'home-stores.test.ts',
];

/** The browser tests whose build has succeeded, with its folder, in the order in which they begin. */
function chooseBrowserTests(galleryFolder, appFolder) {
  const files = readdirSync(join(root, 'e2e')).filter((name) => name.endsWith('.test.ts'));
  const inOrder = [...new Set([...longTests, ...files])];
  const builds = inOrder.map((file) => [file, file === galleryTest ? galleryFolder : appFolder]);
  return Object.fromEntries(builds.filter(([, folder]) => folder));
}

await main(async () => {
  await install();
  mkdirSync(join(root, 'dist'), { recursive: true });
  // If the browser has to be installed first, that goes on beside the rest. Tests that need it report a
  // failure.
  findChromium().catch(() => {});
  await Promise.all([
    check('types', () => run('tsc', ['--noEmit'])),
    check('format and lint', () => run('biome', ['ci', '--colors=off', '.'])),
    check('unit tests', () => runJest()),
  ]);
  // One worker for each system: more would all translate the same files.
  const phoneSide = check('phone side', () =>
    runJest('--config', join('phone', 'jest.config.js'), '--maxWorkers=2'),
  );
  let galleryFolder;
  const [, isBuilt] = await Promise.all([
    check('controls build', async () => {
      galleryFolder = await buildGallery({ isForDevelopment: true });
    }),
    check('browser build', buildWeb),
  ]);
  if (isBuilt) await check('size of a start', checkStartSize);
  await Promise.all([
    phoneSide,
    check('Android bundle', async () => {
      await buildPhoneScript(join(root, 'dist', 'android'));
    }),
    check('native projects', checkNativeProjects),
    checkInBrowser(chooseBrowserTests(galleryFolder, isBuilt && webFolder)),
  ]);

  if (flaky.length > 0) console.log(`\nUnsteady: ${flaky.join(', ')}.`);
  console.log(`\n${passed} passed, ${failed.length} failed`);
  if (failed.length > 0) {
    console.log(`Failed: ${failed.join(', ')}.`);
    process.exit(1);
  }
  console.log('Everything passed.');
});
