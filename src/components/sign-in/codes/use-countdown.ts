import { useEffect, useState } from 'react';
import { startStopwatch } from '#/utils/stopwatch';

const second = 1000;

/** Counts down to zero, also while the phone sleeps or its clock is set. */
export function useCountdown(seconds: number) {
  const [getElapsed, setStopwatch] = useState(startStopwatch);
  const [left, setLeft] = useState(seconds);
  const isOver = left <= 0;
  useEffect(() => {
    if (isOver) return;
    const tick = () => setLeft(Math.ceil(seconds - getElapsed() / second));
    const timer = setInterval(tick, second);
    return () => clearInterval(timer);
  }, [getElapsed, seconds, isOver]);
  return {
    secondsLeft: Math.max(left, 0),
    restart() {
      setStopwatch(startStopwatch);
      setLeft(seconds);
    },
  };
}

/** Formats seconds such as "4:05". */
export function formatSeconds(seconds: number): string {
  return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
}
