import type { GestureResponderEvent, Role } from 'react-native';

export type PressKeys = (
  role: Role | undefined,
  onPress: ((event: GestureResponderEvent) => void) | null | undefined,
) => object | undefined;

/**
 * Keys that React Native Web doesn't handle: it supports the space bar only for buttons, and no key
 * for links.
 */
const missingKeys: Partial<Record<Role, string>> = {
  checkbox: ' ',
  link: 'Enter',
  option: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

export const pressKeys: PressKeys = (role, onPress) => {
  const key = role && missingKeys[role];
  if (!onPress || !key) return undefined;
  return {
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== key) return;
      event.preventDefault();
      event.stopPropagation();
      onPress(event as unknown as GestureResponderEvent);
    },
  };
};
