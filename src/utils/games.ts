import { GameStatus, GamesType } from '#/constants';
import type { GameRecord, ServerGame } from '#/state/activity/types';
import dayjs from './dates/dayjs';
import { hasDateBetween } from './dates/durations';

/** A time of today, such as "08:30"; no valid date for anything else. */
function readTimeOfToday(time: string) {
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})/.exec(time.trim()) ?? [];
  return dayjs().startOf('day').hour(Number(hours)).minute(Number(minutes));
}

/** Whether the game can be played at this time of the day. */
export function isGameEnabled({
  Status,
  StartTime,
  EndTime,
  DaysOfTheWeekUnavailable,
}: ServerGame) {
  if (Status !== GameStatus.Active || !StartTime || !EndTime) return false;
  const today = dayjs().locale('en').format('dddd').toUpperCase();
  if (DaysOfTheWeekUnavailable?.includes(today)) return false;
  return dayjs().isAfter(readTimeOfToday(StartTime)) && dayjs().isBefore(readTimeOfToday(EndTime));
}

function isBudgetExceeded({ Budget, SliceSettings }: NonNullable<ServerGame['GameSettings']>) {
  if (!Budget) return true;
  const largest = Math.max(0, ...(SliceSettings ?? []).map(({ Point }) => Point ?? 0));
  return Number.parseInt(String(Budget), 10) < largest;
}

/** The games that are shown today, each with whether and how often it can be played now. */
export function handleSetGames(games: readonly ServerGame[]): GameRecord[] {
  return games
    .filter(({ DisplayStartDate, DisplayEndDate }) =>
      Boolean(
        DisplayStartDate && DisplayEndDate && hasDateBetween(DisplayStartDate, DisplayEndDate),
      ),
    )
    .map((game) => {
      const isWheel = game.GameType === GamesType.SpinTheWheel;
      const settings = game.GameSettings ?? {};
      return {
        ...game,
        enabled: isGameEnabled(game),
        displayLimit: game.AvailableDailyLimit,
        hasLimit: (game.AvailableDailyLimit ?? 0) > 0,
        disableDueToBudget: isWheel && isBudgetExceeded(settings),
        sliceSettingsNotFound: isWheel && !settings.SliceSettings,
      };
    });
}
