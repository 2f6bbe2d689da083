import { createDebouncer } from '#/utils/deferred';
import type { BackHandlerModule } from './types';

// The newest handler and the newest window come last.
const handlers: (() => boolean)[] = [];
const windows: (() => void)[] = [];
let screens = { steps: 0, goBack: () => {} };

let isListening = false;
let position = 0;
const timer = createDebouncer();

const readPosition = (): number => Number(history.state?.steps ?? 0);
const countSteps = () => screens.steps + windows.length;

/**
 * Makes the browser's history as long as the way back through the app. It may be longer: going back
 * through it takes the browser some time, in which it would call off that a page is loaded again.
 */
function align(): void {
  while (position < countSteps()) {
    position += 1;
    history.pushState({ steps: position }, '');
  }
}

/** Several steps may come and go at once. */
const alignSoon = () => timer.start(align);

function press(): void {
  const close = windows.at(-1);
  if (close) close();
  else if (!handlers.toReversed().some((handler) => handler())) screens.goBack();
}

function follow(): void {
  const isBack = readPosition() < position;
  position = readPosition();
  // The way forward leads nowhere.
  if (!isBack) return;
  if (countSteps() > 0) press();
  // The next step leaves the app.
  else if (position > 0) history.go(-position);
  // Whoever was kept where they are gets the step back.
  alignSoon();
}

function listen(): void {
  if (isListening) return;
  isListening = true;
  position = readPosition();
  addEventListener('popstate', follow);
}

function add<Entry>(list: Entry[], entry: Entry): () => void {
  list.push(entry);
  return () => {
    const index = list.lastIndexOf(entry);
    if (index >= 0) list.splice(index, 1);
  };
}

export const backHandler: BackHandlerModule = {
  onPress: (handler) => add(handlers, handler),
  followScreens(steps, goBack) {
    listen();
    screens = { steps, goBack };
    alignSoon();
  },
  openWindow(close) {
    const remove = add(windows, close);
    alignSoon();
    return () => {
      remove();
      alignSoon();
    };
  },
};
