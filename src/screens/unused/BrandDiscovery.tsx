import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { TitledWavyBorder } from '#/components/display/TitledWavyBorder';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { centered, square, widthPercent } from '#/utils/viewport';

const firstBrands = 4;

interface BrandDiscoveryProps {
  brandImages?: readonly { id: string; image?: string }[];
}

/** The brands' logos. */
export function BrandDiscovery({ brandImages = [] }: BrandDiscoveryProps) {
  const { Translate } = useTranslate();
  const [expanded, setExpanded] = useState(false);
  if (brandImages.length === 0) return null;
  const shown = expanded ? brandImages : brandImages.slice(0, firstBrands);
  return (
    <View style={styles.section} testID="vw_brand_discovery">
      <TitledWavyBorder title={Translate.WelcomeView_our_brands} style={styles.heading} />
      <View style={styles.grid}>
        {shown.map(({ id, image }) => (
          <View key={id} style={styles.cell}>
            <FastImage
              imagePath={image}
              imageWrapperStyle={styles.logo}
              testID={id}
              accessibilityLabel={id}
            />
          </View>
        ))}
      </View>
      {brandImages.length > firstBrands && (
        <TouchableWrapper
          onPress={() => setExpanded(!expanded)}
          aria-expanded={expanded}
          style={styles.toggle}
          testID="btn_show_all_brands"
        >
          <Text numberOfLines={2} style={styles.toggleText}>
            {expanded ? Translate.WelcomeView_see_less : Translate.WelcomeView_see_more_brands}
          </Text>
        </TouchableWrapper>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(4) },
  heading: { marginHorizontal: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: widthPercent(5) },
  cell: { width: '50%', alignItems: 'center' },
  logo: square(widthPercent(20)),
  toggle: { minHeight: 44, ...centered },
  toggleText: {
    textAlign: 'center',
    ...typography('SourceSansProSemiBold', 4.2, theme.PRIMARY_COLOR),
  },
});
