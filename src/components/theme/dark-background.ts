import { createContext, use } from 'react';
import { StyleSheet } from 'react-native';
import type { ButtonProps } from '#/components/buttons/Button';
import { color, theme } from './colors';

/** Whether controls stand on the deep blue of a full-screen pop-up, where a blue button can't be seen. */
export const DarkBackgroundContext = createContext(false);

/** Turns a button's colours round on a dark background, unless its caller has colours of its own. */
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
