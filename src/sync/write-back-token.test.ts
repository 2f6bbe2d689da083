import { environment } from '#/api/environment';
import type { AuthRow } from './write-back-table';
import { generateJWT, getJWT } from './write-back-token';

let mockRow: AuthRow | null = null;
jest.mock('./write-back-table', () => ({
  getExistingAuth: async () => mockRow,
  setNewAuth: async (row: AuthRow) => {
    mockRow = row;
  },
}));

const now = 1_780_000_000;

const cipher = {
  encrypt: async (text: string) => [...text].reverse().join(''),
  decrypt: async (text: string) => [...text].reverse().join(''),
};

test('a token has the same signature as in other programs', () => {
  expect(generateJWT('señal-key', now).split('.')).toEqual([
    'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9',
    'eyJ2ZXIiOjEsImlzcyI6IlFJVi1UZXNzYXJvIiwiYXVkIjoiQVBJLVRlc3Nhcm8iLCJpYXQiOjE3ODAwMDAwMDAsImV4cCI6MTc4MDAwMzYwMH0',
    '3o8PmkkWi5RocLE3B9CW9f_rO59PxuaSBtGQzpnfZO4',
  ]);
});

test('a token is used until the second in which it expires, and is stored encrypted', async () => {
  jest.useFakeTimers({ now: now * 1000 });
  expect(await getJWT(cipher)).toBe('');
  environment.TESSARO_SIGNING_KEY = 'key';
  const first = await getJWT(cipher);
  expect(mockRow).toEqual({ jwt: await cipher.encrypt(first), exp_timestamp: String(now + 3600) });
  jest.setSystemTime((now + 3600) * 1000 + 999);
  expect(await getJWT(cipher)).toBe(first);
  jest.setSystemTime((now + 3601) * 1000);
  const second = await getJWT(cipher);
  expect(second).toBe(generateJWT('key', now + 3601));
  expect(await getJWT(cipher)).toBe(second);
  environment.TESSARO_SIGNING_KEY = '';
});
