import { cpSync, existsSync, mkdirSync, readdirSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { buildWeb, findChromium, install, main, root, run, webFolder } from './lib.mjs';

/** An empty app of the same libraries, built the same way, to compare the start with. */
async function buildEmptyApp() {
  const project = join(root, 'dist', 'empty-app');
  const output = join(project, 'web');
  rmSync(project, { recursive: true, force: true });
  mkdirSync(project, { recursive: true });
  const settings = ['package.json', 'app.config.js', 'babel.config.js', 'public'];
  for (const name of settings) cpSync(join(root, name), join(project, name), { recursive: true });
  cpSync(join(root, 'bench', 'empty-app'), project, { recursive: true });
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'));
  const result = await run('expo', ['export', '--platform', 'web', '--output-dir', output], {
    cwd: project,
  });
  if (result.code !== 0) throw new Error(result.output);
  return output;
}

await main(async () => {
  await install();
  const wanted = process.argv[2];
  const names = readdirSync(join(root, 'bench')).filter((name) => name.endsWith('.bench.ts'));
  const chosen = names.filter((name) => !wanted || name.startsWith(wanted));

  const env = {};
  if (chosen.some((name) => name.startsWith('browser-'))) {
    console.log('Building the browser app and an empty one to compare it with ...');
    await buildWeb();
    env.EMPTY_APP_FOLDER = await buildEmptyApp();
    env.STATIC_FOLDER = webFolder;
    env.CHROMIUM_PATH = await findChromium();
  }
  for (const name of chosen) {
    const result = await run('tsx', [join('bench', name)], { env, show: true });
    if (result.code !== 0) process.exit(1);
  }
  if (existsSync(join(root, 'dist', 'empty-app'))) {
    rmSync(join(root, 'dist', 'empty-app'), { recursive: true });
  }
});
