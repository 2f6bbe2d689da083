import { createContext, use } from 'react';
import { StyleSheet } from 'react-native';
import type { ButtonProps } from '#/components/buttons/Button';
import { color, theme } from './colors';

/**
 * True if controls are on the dark blue of a full-screen pop-up, where a blue button would be
 * invisible.
 */
export const DarkBackgroundContext = createContext(false);

/** Inverts a button's colours on a dark background, unless the caller has set its own. */
export function useColorsForBackground(props: ButtonProps): ButtonProps {
  const isDark = use(DarkBackgroundContext);
  const { backgroundColor } = StyleSheet.flatten(props.style) ?? {};
  const { color: textColor } = StyleSheet.flatten(props.textStyle) ?? {};
  if (!isDark || backgroundColor || textColor) return props;
  return {
    loadingColor: theme.PRIMARY_COLOR,
    ...props,
    style: [{ backgroundColor: color._WHITE }, props.style],
    textStyle: [
      { color: props.isTextButton ? color._WHITE : theme.PRIMARY_COLOR },
      props.textStyle,
    ],
  };
}
