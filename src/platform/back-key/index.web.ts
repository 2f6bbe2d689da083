import type { BackKey } from './types';

// The newest of each comes last.
const handlers: (() => boolean)[] = [];
const windows: (() => void)[] = [];
let screens = { steps: 0, goBack: () => {} };

/** A way through the browser's history that the app itself has begun. */
let isMoving = false;
let isLeaving = false;
let isListening = false;
let timer: ReturnType<typeof setTimeout> | undefined;

const getPosition = (): number => Number(history.state?.steps ?? 0);
const countSteps = () => screens.steps + windows.length;

/** Makes the browser's history as long as the way back through the app. */
function align(): void {
  if (isMoving || isLeaving) return;
  const missing = countSteps() - getPosition();
  for (let step = 0; step < missing; step += 1) {
    history.pushState({ steps: getPosition() + 1 }, '');
  }
  if (missing < 0) {
    isMoving = true;
    history.go(missing);
  }
}

/** Several steps may come and go at once. */
function alignSoon(): void {
  clearTimeout(timer);
  timer = setTimeout(align);
}

function press(): void {
  const close = windows.at(-1);
  if (close) close();
  else if (!handlers.toReversed().some((handler) => handler())) screens.goBack();
}

function follow(): void {
  const isOwn = isMoving;
  isMoving = false;
  if (!isOwn && getPosition() < countSteps()) press();
  // Whoever was kept where they are gets the step back; the way forward leads nowhere.
  alignSoon();
}

function listen(): void {
  if (!isListening) addEventListener('popstate', follow);
  isListening = true;
}

/** Before the page is loaded anew: a step back that is under way would call that off. */
export async function endSteps(): Promise<void> {
  isLeaving = true;
  if (!isMoving) return;
  await new Promise((resolve) => {
    addEventListener('popstate', resolve, { once: true });
    setTimeout(resolve, 500);
  });
}

function add<Entry>(list: Entry[], entry: Entry): () => void {
  list.push(entry);
  return () => {
    const index = list.lastIndexOf(entry);
    if (index >= 0) list.splice(index, 1);
  };
}

export const backKey: BackKey = {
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
