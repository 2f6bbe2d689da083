import { type Environment, environment } from '#/api/environment';

export function useEnv(): Environment {
  return environment;
}
