const timePattern = /^(\d{1,2})(?::(\d{2}))? ?(AM|PM)$/;

/**
 * Parses a time such as "11 PM" or "11:30 PM" into milliseconds since midnight; NaN for any other
 * text.
 */
function readTime(text: string): number {
  const [, hour, minute = '0', half] = timePattern.exec(text.trim()) ?? [];
  if (!hour || Number(hour) > 12 || Number(minute) > 59) return Number.NaN;
  const hours = (Number(hour) % 12) + (half === 'PM' ? 12 : 0);
  return (hours * 60 + Number(minute)) * 60_000;
}

/**
 * True when the current time is in one of the ranges, for example "11 PM to 6 AM, 1 PM to 2 PM".
 * Start and end are included.
 */
export function isCurrentTimeInRange(windows: string): boolean {
  const now = new Date();
  const time = now.getTime() - new Date(now).setHours(0, 0, 0, 0);
  return windows.split(',').some((window) => {
    const [start = Number.NaN, end = Number.NaN] = window.trim().split(' to ').map(readTime);
    if (end < start) return time >= start || time <= end;
    return time >= start && time <= end;
  });
}
