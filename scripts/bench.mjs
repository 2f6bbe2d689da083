import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildGallery,
  buildOtherApp,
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

async function buildApp() {
  await buildWeb();
  return { STATIC_FOLDER: webFolder };
}

/** Builds what each benchmark measures. Returns the paths, as its environment variables. */
const builds = {
  'phone-start.bench.ts': async () => {
    const folder = join(root, 'dist', 'android');
    return {
      PHONE_SCRIPT: await buildPhoneScript(`${folder}-script`, { hasBytecode: false }),
      PHONE_BYTECODE: await buildPhoneScript(folder),
    };
  },
  'browser-start.bench.ts': async () => {
    await buildWeb();
    // An empty app of the same libraries, to compare the start with.
    const empty = await buildOtherApp('bench/empty-app');
    return {
      STATIC_FOLDER: webFolder,
      EMPTY_APP_FOLDER: empty,
      START_SIZE: String(getStartSize()),
    };
  },
  'browser-basket.bench.ts': buildApp,
  'browser-flow.bench.ts': buildApp,
  'browser-search.bench.ts': buildApp,
  'browser-slow-line.bench.ts': buildApp,
  'browser-press.bench.ts': async () => ({ STATIC_FOLDER: await buildGallery() }),
  'browser-scroll.bench.ts': async () => ({ STATIC_FOLDER: await buildGallery() }),
};

await main(async () => {
  await install();
  const wanted = process.argv[2];
  const names = readdirSync(join(root, 'bench')).filter((name) => name.endsWith('.bench.ts'));
  const chosen = names.filter((name) => !wanted || name.startsWith(wanted));

  for (const name of chosen) {
    const build = builds[name];
    if (build) console.log(`Building what ${name} measures ...`);
    const env = build && { ...(await build()), CHROMIUM_PATH: await findChromium() };
    const result = await run('tsx', [join('bench', name)], { env, show: true });
    if (result.code !== 0) process.exit(1);
  }
});
