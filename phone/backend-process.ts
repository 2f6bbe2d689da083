import { startBackend } from '../backend/server';

// Starts the local backend and prints its address. Exits when the test that has started it ends,
// even if the test crashes.
startBackend({ port: 0, site: process.env.SITE }).then(({ url }) => console.log(url));
process.stdin.on('end', () => process.exit()).resume();
