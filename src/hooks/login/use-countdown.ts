import { useEffect, useState } from 'react';

const second = 1000;
const fromNow = (seconds: number) => Date.now() + seconds * second;

/** Counts down to zero, by the clock: a phone that sleeps in between still knows the time. */
export function useCountdown(seconds: number) {
  const [end, setEnd] = useState(() => fromNow(seconds));
  const [left, setLeft] = useState(seconds);
  const isOver = left <= 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setLeft(Math.ceil((end - Date.now()) / second)), second);
    return () => clearInterval(timer);
  }, [end, isOver]);
  return {
    secondsLeft: Math.max(left, 0),
    restart() {
      setEnd(fromNow(seconds));
      setLeft(seconds);
    },
  };
}

/** "4:05" */
export function formatSeconds(seconds: number): string {
  return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
}
