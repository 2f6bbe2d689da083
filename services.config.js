const { env } = process;

/** Development builds don't report to the monitor and the session replay. */
const isForUsers = env.ENVIRONMENT !== 'development';

/**
 * The outside services that a build for phones includes, by their folders in src/platform. Without
 * one, the build has neither its JavaScript nor its native code, and uses its web module instead.
 */
const services = {
  push: Boolean(env.AIRSHIP_APP_KEY && env.AIRSHIP_SECRET_KEY),
  monitor: isForUsers && Boolean(env.APPD_KEY),
  'session-replay': isForUsers && Boolean(env.FULLSTORY_ORG),
};

module.exports = { isForUsers, services };
