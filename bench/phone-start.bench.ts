import { statSync } from 'node:fs';
import { report } from './measure';

// Phones store these files completely, and read most of their content on every start.
const parts = [
  { name: 'Script of the phone app', path: process.env.PHONE_SCRIPT, maxMb: 7 },
  { name: 'Bytecode made from it', path: process.env.PHONE_BYTECODE, maxMb: 10 },
];
for (const { name, path = '', maxMb } of parts) {
  report(name, `${(statSync(path).size / 1e6).toFixed(2)} MB`, `at most ${maxMb} MB`);
}
