import { StyleSheet } from 'react-native';
import type { PrepareStyles } from './types';

type Sheet = Record<string, object>;

/**
 * Creates the CSS rules of a style when it is first used, not when its file is loaded: a screen
 * uses only a few styles of most files, and the start would wait for all of them.
 */
export const prepareStyles: PrepareStyles = () => {
  const createNow: (sheet: Sheet) => Sheet = StyleSheet.create;

  function createLazily(styles: Sheet): Sheet {
    const sheet = {};
    for (const [name, style] of Object.entries(styles)) {
      const get = () => {
        const { [name]: value } = createNow({ [name]: style });
        Object.defineProperty(sheet, name, { value, enumerable: true });
        return value;
      };
      Object.defineProperty(sheet, name, { get, enumerable: true, configurable: true });
    }
    return sheet;
  }

  Object.assign(StyleSheet, { create: createLazily });
};
