import { createContext, type ReactNode, use } from 'react';
import {
  type EdgeInsets,
  SafeAreaInsetsContext,
  SafeAreaProvider,
} from 'react-native-safe-area-context';

/** Insets of the whole screen, as the phone reports them. */
const WindowInsetsContext = createContext<EdgeInsets | null>(null);

function useWindowInsets(): EdgeInsets | null {
  const ofPage = use(SafeAreaInsetsContext);
  return use(WindowInsetsContext) ?? ofPage;
}

/**
 * Measures the insets again for content that doesn't reach all edges of the screen: below a header
 * there is no status bar to avoid, and above the keyboard no navigation bar.
 */
export function MeasuredInsets({ children }: { children: ReactNode }) {
  return (
    <WindowInsetsContext value={useWindowInsets()}>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </WindowInsetsContext>
  );
}

/** Covers the whole window, regardless of the page that opens it. */
export function FullWindowInsets({ children }: { children: ReactNode }) {
  return <SafeAreaInsetsContext value={useWindowInsets()}>{children}</SafeAreaInsetsContext>;
}
