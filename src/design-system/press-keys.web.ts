import type { GestureResponderEvent, Role } from 'react-native';

export type PressKeys = (
  role: Role | undefined,
  onPress: ((event: GestureResponderEvent) => void) | null | undefined,
) => object | undefined;

/** Keys that React Native leaves out: it knows the space bar for buttons only, and no key for links. */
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
