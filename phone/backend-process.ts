import { startBackend } from '../backend/server';

// Tells its address, and ends with the test that has started it, however that one ends.
startBackend({ port: 0, site: process.env.SITE }).then(({ url }) => console.log(url));
process.stdin.on('end', () => process.exit()).resume();
