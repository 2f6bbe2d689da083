import { useEffect, useRef } from 'react';
import { APITimeoutTime } from '#/constants';
import type { WebViewHandle } from '#/platform/web-view/types';
import type { PageMessageName, PageMessages } from './card-page';

type Waiting = { [Name in PageMessageName]?: (data?: PageMessages[Name]) => void };

/** Calls the functions of a page, which answers with messages. */
export function usePageCalls() {
  const webViewRef = useRef<WebViewHandle>(null);
  const waiting = useRef<Waiting>({});

  /** Hands a message of the page to whoever waits for it. What nobody has asked for changes nothing. */
  const answer = <Name extends PageMessageName>(name: Name, data?: PageMessages[Name]) => {
    const take: Waiting[Name] = waiting.current[name];
    delete waiting.current[name];
    take?.(data);
  };

  /** Ends all waiting without an answer: the page that was asked is gone. */
  const endAll = () => {
    for (const name of Object.keys(waiting.current)) answer(name as PageMessageName);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the page goes with its screen
  useEffect(() => endAll, []);

  /** Asks the page. Returns undefined when it doesn't answer in time, is asked again, or goes away. */
  const ask = <Name extends PageMessageName>(
    call: string,
    answerName: Name,
    input?: unknown,
    patience = APITimeoutTime,
  ): Promise<PageMessages[Name] | undefined> =>
    new Promise((resolve) => {
      answer(answerName);
      const timer = setTimeout(() => answer(answerName), patience);
      const take = (data?: PageMessages[Name]) => {
        clearTimeout(timer);
        resolve(data);
      };
      Object.assign(waiting.current, { [answerName]: take });
      webViewRef.current?.call(call, input);
    });

  return { webViewRef, answer, ask, endAll };
}
