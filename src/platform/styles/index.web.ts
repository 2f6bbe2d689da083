import { StyleSheet } from 'react-native';
import type { PrepareStyles } from './types';

type Sheet = Record<string, object>;

/**
 * A browser is given the rules of a style when somebody first uses it, not when the file runs that the
 * style stands in: of most files a screen uses a few, and the start would wait for all.
 */
export const prepareStyles: PrepareStyles = () => {
  const createNow: (sheet: Sheet) => Sheet = StyleSheet.create;

  function createLate(styles: Sheet): Sheet {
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

  Object.assign(StyleSheet, { create: createLate });
};
