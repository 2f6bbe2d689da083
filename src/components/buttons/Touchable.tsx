import { TouchableWrapper } from '#/design-system/Touchable';

export { type TouchableProps, TouchableWrapper } from '#/design-system/Touchable';

/** `TouchableWrapper` under the name that older screens use. */
export const TapGestureWrapper = TouchableWrapper;
