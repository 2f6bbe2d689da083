import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ScreenParams } from './screen-params';

/** The same object for each drawing, so that effects don't take it for something new. */
const noParams = {};

/** What the screen that renders the caller was told: `useScreenParams<'TargetDetail'>()`. */
export function useScreenParams<Name extends keyof ScreenParams>(): Partial<ScreenParams[Name]> {
  const { params } = useRoute<RouteProp<{ [Key in Name]: ScreenParams[Key] | undefined }, Name>>();
  return params ?? noParams;
}
