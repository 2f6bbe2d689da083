import { setStringAsync } from 'expo-clipboard';
import type { CopyText } from './types';

export const copyText: CopyText = (text) => setStringAsync(text).catch(() => {});
