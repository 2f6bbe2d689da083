import { cpSync, mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import {
  buildGallery,
  buildWeb,
  findChromium,
  install,
  main,
  root,
  run,
  webFolder,
} from './lib.mjs';

let passed = 0;
const failed = [];

async function check(name, work) {
  const start = Date.now();
  const problem = await work().then(
    (result) => (result && result.code !== 0 ? result.output : undefined),
    (error) => error.message,
  );
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  if (problem === undefined) passed += 1;
  else failed.push(name);
  console.log(`${problem === undefined ? 'ok  ' : 'FAIL'}  ${name} (${seconds} s)`);
  if (problem !== undefined) console.log(`\n${problem.trim()}\n`);
  return problem === undefined;
}

/** The native projects are generated, not kept; this shows that their configuration is sound. */
async function generateNativeProjects() {
  const folder = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    for (const name of ['package.json', 'app.config.js', 'index.ts', 'src']) {
      cpSync(join(root, name), join(folder, name), { recursive: true });
    }
    symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
    return await run('expo', ['prebuild', '--no-install', '--platform', 'all'], { cwd: folder });
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

const galleryTest = 'gallery.test.ts';

async function browserTests(names, staticFolder) {
  return run('tsx', ['--test', ...names.map((name) => join('e2e', name))], {
    env: { CHROMIUM_PATH: await findChromium(), STATIC_FOLDER: staticFolder },
  });
}

function appTests() {
  const names = readdirSync(join(root, 'e2e')).filter((name) => name.endsWith('.test.ts'));
  return browserTests(
    names.filter((name) => name !== galleryTest),
    webFolder,
  );
}

async function galleryTests() {
  return browserTests([galleryTest], await buildGallery({ isForDevelopment: true }));
}

await main(async () => {
  await install();
  mkdirSync(join(root, 'dist'), { recursive: true });
  await Promise.all([
    check('types', () => run('tsc', ['--noEmit'])),
    check('format and lint', () => run('biome', ['ci', '--colors=off', '.'])),
    check('unit tests', () => run('jest', ['--ci'])),
  ]);
  const built = await check('browser build', buildWeb);
  await Promise.all([
    check('Android bundle', () =>
      run('expo', ['export', '--platform', 'android', '--output-dir', join('dist', 'android')]),
    ),
    check('native projects', generateNativeProjects),
  ]);
  await Promise.all([
    built && check('browser tests', appTests),
    check('controls in the browser', galleryTests),
  ]);

  console.log(`\n${passed} passed, ${failed.length} failed`);
  if (failed.length > 0) {
    console.log(`Failed: ${failed.join(', ')}.`);
    process.exit(1);
  }
  console.log('Everything passed.');
});
