import { TouchableWrapper } from '#/design-system/Touchable';

export { type TouchableProps, TouchableWrapper } from '#/design-system/Touchable';

/** Alias of `TouchableWrapper` for older screens. */
export const TapGestureWrapper = TouchableWrapper;
