import { Icon, type IconProps } from '#/components/display/Icon';
import { VisitStatus } from '#/constants';

/** Icons by status of a visit; a future visit has none. */
export const visitStatusIcons: Partial<Record<string, [type: IconProps['type'], name: string]>> = {
  [VisitStatus.Yes]: [Icon.Types.Entypo, 'check'],
  [VisitStatus.No]: [Icon.Types.Entypo, 'cross'],
  [VisitStatus.Missed]: [Icon.Types.Octicons, 'alert'],
};
