import { spawn } from 'node:child_process';
import { dirname } from 'node:path';
import axios from 'axios';
import type { CountryName } from '#/constants';

const folder = dirname(__dirname);

/**
 * Starts the backend in a separate process, because it may use functions that `setup.ts` removes.
 */
export async function startBackend(site: CountryName) {
  const program = spawn(process.execPath, ['--import', 'tsx', 'phone/backend-process.ts'], {
    cwd: folder,
    env: { ...process.env, SITE: site },
    stdio: ['pipe', 'pipe', 'inherit'],
  });
  const url = await new Promise<string>((resolve, reject) => {
    program.stdout.once('data', (text) => resolve(String(text).trim()));
    program.once('close', () => reject(new Error('The backend could not be started')));
  });
  return {
    url,
    demo: (command: 'flag' | 'store', body: object) => axios.post(`${url}/__demo/${command}`, body),
    close: () => program.kill(),
  };
}
