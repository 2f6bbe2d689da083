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

/** The design that has its badges flat on the card. */
const flatBadges = {
  [DESIGN_VERSIONS.VERSION_1]: false,
  [DESIGN_VERSIONS.VERSION_3]: true,
  [DESIGN_VERSIONS.VERSION_3_1]: false,
};

interface StatusBadgeProps {
  text: string;
  status?: string;
  /** Whether the badge stands among other tags; otherwise it hangs on the edge of its card. */
  isInRow?: boolean;
}

/** What a target gives, in the colour of its status. */
export function StatusBadge({
  text,
  status = STATUS.INPROGRESS,
  isInRow = false,
}: StatusBadgeProps) {
  const { getVersionedValue, isDesignVersion3_1 } = useGBFeatureFlagHook();
  const { dontUseTargetCheck } = useLocalFeatureFlag();
  const isStrong = dontUseTargetCheck || isDesignVersion3_1;
  const sign = getIcons(status);
  return (
    <BadgeWithIcon
      text={text}
      variant={variants[status]}
      isTargetCheck={!dontUseTargetCheck}
      showTriangle={!isInRow && !getVersionedValue(flatBadges)}
      containerStyle={isInRow && styles.place}
      tagStyle={isInRow && styles.tag}
      leadingIcon={
        sign && (
          <Icon
            name={sign}
            size={ICON_SIZE.XTRASMALL}
            color={isStrong ? COLOR.WHITE : COLOR.BLACK_TITLE}
            shouldReverse={false}
          />
        )
      }
    />
  );
}

const corner = widthPercent(1);

const styles = StyleSheet.create({
  place: { position: 'relative', marginTop: 0, marginEnd: 0 },
  tag: { borderRadius: corner, borderTopStartRadius: corner },
});
