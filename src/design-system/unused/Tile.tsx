import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconProps } from '#/design-system/components/Icon';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centered, square } from '#/utils/viewport';

const { colors, colorTokens, typography } = trevaloTheme;
const { background, common, feedback, icon, interaction, text: texts } = colorTokens;

const plain = {
  color: texts.colorTextPrimary,
  icon: icon.colorIconDefault,
  label: texts.colorTextSecondary,
};

const looks = {
  default: { ...plain, background: background.colorBackgroundLayer01 },
  active: { ...plain, background: background.colorBackgroundLayer02 },
  pressed: { ...plain, background: interaction.colorInteractionHover },
  alert: {
    color: common.colorWhite,
    icon: common.colorWhite,
    label: common.colorWhite,
    background: feedback.colorFeedbackError,
  },
} as const;

export interface TileProps {
  state?: keyof typeof looks;
  value?: string | number;
  showPercent?: boolean;
  text?: string;
  showLabel?: boolean;
  trend?: string;
  showTrend?: boolean;
  iconProps?: IconProps;
  showIcon?: boolean;
  /** True if there is content at the end of the tile. */
  showOptions?: boolean;
  imageURL?: string;
  showImage?: boolean;
  width?: number;
  height?: number;
}

/** A number with its image and its trend. */
export function Tile({
  state = 'default',
  value,
  showPercent = true,
  text,
  showLabel = true,
  trend,
  showTrend = true,
  iconProps,
  showIcon = true,
  showOptions = true,
  imageURL,
  showImage = true,
  width = 240,
  height = 80,
}: TileProps) {
  const [source, setSource] = useState(imageURL);
  const look = looks[state];
  const color = { color: look.color };
  return (
    <View style={[styles.tile, { width, minHeight: height, backgroundColor: look.background }]}>
      {showImage &&
        (source ? (
          <Image
            source={{ uri: source }}
            onError={() => setSource(undefined)}
            style={styles.image}
          />
        ) : (
          <View style={[styles.image, styles.placeholder]}>
            <Icon name="bar-chart" size="medium" color={colors.gray[500]} />
          </View>
        ))}
      <View style={styles.texts}>
        <Text style={[typography.headingH2Bold, color]}>
          {value}
          {showPercent && <Text style={typography.headingH3Bold}>%</Text>}
        </Text>
        {showLabel && <Text style={[typography.smallMedium, { color: look.label }]}>{text}</Text>}
      </View>
      {showOptions && (
        <View style={styles.options}>
          {showTrend && <Text style={[typography.headingH6Bold, color]}>{trend}</Text>}
          {showIcon && iconProps && <Icon size="medium" color={look.icon} {...iconProps} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    // A thin line along the left edge.
    boxShadow: `-1px 0 0 ${colors.blue[500]}`,
  },
  image: { ...square(64), borderRadius: 4 },
  placeholder: { ...centered, backgroundColor: background.colorBackgroundUtilityLowContrast },
  // Numbers have no text direction, so they must be aligned with the label explicitly.
  texts: { flex: 1, alignItems: 'flex-start' },
  options: { alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'space-between' },
});
