import { useEffect, useRef } from 'react';
import { APITimeoutTime } from '#/constants';
import type { WebViewHandle } from '#/platform/web-view/types';
import type { PageMessageName, PageMessages } from './card-page';

type Waiting = { [Name in PageMessageName]?: (data?: PageMessages[Name]) => void };

/** Calls functions of a web page, which responds with messages. */
export function usePageCalls() {
  const webViewRef = useRef<WebViewHandle>(null);
  const waiting = useRef<Waiting>({});

  /** Resolves the call that waits for this message. Unexpected messages are ignored. */
  const resolveCall = <Name extends PageMessageName>(name: Name, data?: PageMessages[Name]) => {
    const take: Waiting[Name] = waiting.current[name];
    delete waiting.current[name];
    take?.(data);
  };

  /** Resolves all waiting calls with undefined, because the page is gone. */
  const endAll = () => {
    for (const name of Object.keys(waiting.current)) resolveCall(name as PageMessageName);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only runs on unmount
  useEffect(() => endAll, []);

  /**
   * Calls a function of the page. Resolves to undefined after a timeout, after another call of the
   * same kind, or when the page goes away.
   */
  const callPage = <Name extends PageMessageName>(
    call: string,
    responseName: Name,
    input?: unknown,
    timeoutMs = APITimeoutTime,
  ): Promise<PageMessages[Name] | undefined> =>
    new Promise((resolve) => {
      resolveCall(responseName);
      const timer = setTimeout(() => resolveCall(responseName), timeoutMs);
      const take = (data?: PageMessages[Name]) => {
        clearTimeout(timer);
        resolve(data);
      };
      Object.assign(waiting.current, { [responseName]: take });
      webViewRef.current?.call(call, input);
    });

  return { webViewRef, resolveCall, callPage, endAll };
}
