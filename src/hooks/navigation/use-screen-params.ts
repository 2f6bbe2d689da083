import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ScreenParams } from './screen-params';

/** A constant, so that effects which depend on it don't run after each render. */
const noParams = {};

/**
 * Returns the parameters of the screen that renders the caller:
 * `useScreenParams<'TargetDetail'>()`.
 */
export function useScreenParams<Name extends keyof ScreenParams>(): Partial<ScreenParams[Name]> {
  const { params } = useRoute<RouteProp<{ [Key in Name]: ScreenParams[Key] | undefined }, Name>>();
  return params ?? noParams;
}
