import { Icon } from '#/components/display/Icon';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

/** The X in the title bars of classic sheets. */
export function CloseMark() {
  return (
    <Icon type={Icon.Types.Ionicons} name="close" size={widthPercent(6)} color={color._BLACK} />
  );
}
