import { CliError, install, isPortTaken, main, spawnLocal } from './lib.mjs';

/** Runs the app with hot reload, on the local backend. */
await main(async () => {
  const port = Number(process.env.PORT ?? 4400);
  if (await isPortTaken(port)) {
    throw new CliError(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm run dev`);
  }
  await install();
  const backend = spawnLocal('tsx', ['backend/server.ts'], {
    PORT: String(port),
    APP_URL: 'http://localhost:8081',
  });
  const settings = await readSettings(`http://127.0.0.1:${port}/config/build.json`);
  const app = spawnLocal('expo', ['start', '--web'], settings);
  for (const [child, other] of [
    [app, backend],
    [backend, app],
  ]) {
    child.on('exit', (code) => {
      other.kill();
      process.exitCode = code ?? 0;
    });
  }
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => app.kill(signal));
});

async function readSettings(address) {
  for (let attempt = 0; attempt < 50; attempt += 1) {
    const response = await fetch(address).catch(() => undefined);
    if (response?.ok) return response.json();
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  throw new CliError('The local backend did not start; see its own message above.');
}
