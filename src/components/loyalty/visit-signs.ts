import { Icon, type IconProps } from '#/components/display/Icon';
import { VisitStatus } from '#/constants';

/** How a visit ended; one that is still to come has no sign. */
export const visitSigns: Partial<Record<string, [type: IconProps['type'], name: string]>> = {
  [VisitStatus.Yes]: [Icon.Types.Entypo, 'check'],
  [VisitStatus.No]: [Icon.Types.Entypo, 'cross'],
  [VisitStatus.Missed]: [Icon.Types.Octicons, 'alert'],
};
