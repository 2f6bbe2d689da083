import { color } from '#/components/theme/colors';
import { VisitStatus } from '#/constants';

type Status = string | null | undefined;

const normalise = (status: Status) => (status ?? VisitStatus.Pending).toLowerCase();

const markColors: Readonly<Record<string, string | undefined>> = {
  [VisitStatus.Yes]: color._Primary_Yellow,
  [VisitStatus.No]: color._3D4144,
  [VisitStatus.Missed]: color._3D4144,
};

const tickColors: Readonly<Record<string, string | undefined>> = {
  [VisitStatus.No]: color._C4CBD2,
  [VisitStatus.Missed]: color._BORDER_CHECKBOX_COLOR,
};

/** Returns the colour of the circle that represents a visit of the sales representative. */
export const checkStatusColor = (status: Status): string =>
  markColors[normalise(status)] ?? color._Tints_Blue1;

/** Colour of the tick in a visit's circle; null for a future visit. Not used by the app. */
export function tickStatusColor(status: Status, colorOfVisit: string): string | null {
  const name = normalise(status);
  return name === VisitStatus.Yes ? colorOfVisit : (tickColors[name] ?? null);
}
