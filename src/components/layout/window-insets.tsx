import { createContext, type ReactNode, use } from 'react';
import {
  type EdgeInsets,
  SafeAreaInsetsContext,
  SafeAreaProvider,
} from 'react-native-safe-area-context';

/** What the phone covers of the whole screen. */
const WindowInsetsContext = createContext<EdgeInsets | null>(null);

function useWindowInsets(): EdgeInsets | null {
  const ofPage = use(SafeAreaInsetsContext);
  return use(WindowInsetsContext) ?? ofPage;
}

/**
 * Measures again what doesn't reach all edges of the screen: below a header nothing keeps clear of
 * the clock, and above the keyboard nothing of the phone's own buttons.
 */
export function PartOfWindow({ children }: { children: ReactNode }) {
  return (
    <WindowInsetsContext value={useWindowInsets()}>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </WindowInsetsContext>
  );
}

/** What covers the whole screen, whatever page has opened it. */
export function WholeWindow({ children }: { children: ReactNode }) {
  return <SafeAreaInsetsContext value={useWindowInsets()}>{children}</SafeAreaInsetsContext>;
}
