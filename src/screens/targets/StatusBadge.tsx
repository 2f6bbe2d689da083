import { StyleSheet } from 'react-native';
import { BadgeWithIcon } from '#/components/display/BadgeWithIcon';
import { Icon } from '#/components/new-design/Icon';
import { COLOR } from '#/components/theme/colors';
import { ICON_SIZE, TAG_VARIANT } from '#/components/theme/ui-constants';
import { DESIGN_VERSIONS, STATUS } from '#/constants';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { getIcons } from '#/utils/targets/status';
import { widthPercent } from '#/utils/viewport';

const variants: Partial<Record<string, string>> = {
  [STATUS.SUCCESS]: TAG_VARIANT.GREEN,
  [STATUS.FAILURE]: TAG_VARIANT.RED,
};

/** The design versions in which badges lie flat on the card, without a fold around its edge. */
const flatBadges = {
  [DESIGN_VERSIONS.VERSION_1]: false,
  [DESIGN_VERSIONS.VERSION_3]: true,
  [DESIGN_VERSIONS.VERSION_3_1]: false,
};

interface StatusBadgeProps {
  text: string;
  status?: string;
  /** True if the badge is among other tags; otherwise it overlaps the edge of its card. */
  isInRow?: boolean;
}

/** The points for a target, in the colour of its status. */
export function StatusBadge({
  text,
  status = STATUS.INPROGRESS,
  isInRow = false,
}: StatusBadgeProps) {
  const { getVersionedValue, isDesignVersion3_1 } = useGBFeatureFlagHook();
  const { dontUseTargetCheck: looksLikeOtherBadges } = useLocalFeatureFlag();
  const hasDarkBackground = looksLikeOtherBadges || isDesignVersion3_1;
  const icon = getIcons(status);
  return (
    <BadgeWithIcon
      text={text}
      variant={variants[status]}
      isTargetCheck={!looksLikeOtherBadges}
      showTriangle={!isInRow && !getVersionedValue(flatBadges)}
      containerStyle={isInRow && styles.container}
      tagStyle={isInRow && styles.tag}
      leadingIcon={
        icon && (
          <Icon
            name={icon}
            size={ICON_SIZE.XTRASMALL}
            color={hasDarkBackground ? COLOR.WHITE : COLOR.BLACK_TITLE}
            shouldReverse={false}
          />
        )
      }
    />
  );
}

const corner = widthPercent(1);

const styles = StyleSheet.create({
  container: { position: 'relative', marginTop: 0, marginEnd: 0 },
  tag: { borderRadius: corner, borderTopStartRadius: corner },
});
