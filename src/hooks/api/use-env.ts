import { type Environment, environment } from '#/api/environment';

/** The settings of this build. */
export function useEnv(): Environment {
  return environment;
}
