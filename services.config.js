const { env } = process;

/** What developers do is nobody's statistics. */
const isForUsers = env.ENVIRONMENT !== 'development';

/**
 * The outside services that a build for phones takes in, by their folders in src/platform. Of all others it has
 * neither the script nor the native code, and the app gets what it has in a browser.
 */
const services = {
  push: Boolean(env.AIRSHIP_APP_KEY && env.AIRSHIP_SECRET_KEY),
  monitor: isForUsers && Boolean(env.APPD_KEY),
  'session-replay': isForUsers && Boolean(env.FULLSTORY_ORG),
};

module.exports = { isForUsers, services };
