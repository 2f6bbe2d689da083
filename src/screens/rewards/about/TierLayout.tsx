import { StyleSheet } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { TierBanner } from '#/components/loyalty/TierBanner';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTierBanner } from '#/hooks/rewards/use-tier-banner';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';
import { AboutFrame, ProgrammeLinks, Steps } from './AboutFrame';
import { getTierProgramBannerImageUri } from './program-banner';
import { useProgrammeLinks } from './use-programme-links';

const numberSteps = (contents: readonly string[]) =>
  contents.map((content, index) => ({ number: String(index + 1), content }));

const createSectionData = (texts: TranslationResult['Translate']) => ({
  target: {
    title: texts.AboutVelmira_target_section_data_title,
    steps: numberSteps([
      texts.AboutVelmira_target_item_1_content,
      texts.AboutVelmira_target_item_2_content,
      texts.AboutVelmira_target_item_3_content,
    ]),
  },
  sellMore: {
    title: texts.AboutVelmira_sell_more_section_data_title,
    steps: numberSteps([
      texts.AboutVelmira_sell_more_item_1_content,
      texts.AboutVelmira_sell_more_item_2_content,
      texts.AboutVelmira_sell_more_item_3_content,
    ]),
  },
});

/** The programme, with the tier that the store has reached. */
export function TierLayout() {
  const { Translate } = useTranslate();
  const { currentLanguageCode, tier, tierLanguageData } = useTierBanner();
  const { openHistory, openRewardsFaq, RedirectToRewardCatalogueView } = useProgrammeLinks();
  const picture = getTierProgramBannerImageUri(tier, currentLanguageCode);
  const description = tierLanguageData?.banner?.description;
  const { target, sellMore } = createSectionData(Translate);
  return (
    <AboutFrame title={Translate.AccountView_tiering}>
      <TierBanner hideLearnMore />
      <FastImage
        imagePath={picture}
        placeholder={appImages.TierCrown}
        resizeMode="cover"
        placeholderResizeMode="contain"
        imageWrapperStyle={styles.picture}
        testID="img_tier_program_banner"
      />
      {Boolean(description) && <Text style={styles.description}>{description}</Text>}
      <ProgrammeLinks
        links={[
          {
            SvgIcon: appImages.TierHistory,
            label: Translate.AboutVelmira_history_button_label,
            onPress: openHistory,
          },
          {
            SvgIcon: appImages.TierCrown,
            label: Translate.AboutVelmira_earn_point_button_label,
            onPress: openRewardsFaq,
          },
          {
            SvgIcon: appImages.TierRewards,
            label: Translate.AboutVelmira_reward_button_label,
            onPress: RedirectToRewardCatalogueView,
          },
        ]}
      />
      <WavyBorder style={styles.divider} />
      <Text role="heading" style={styles.title}>
        {Translate.AboutVelmira_how_to_earn_point_label}
      </Text>
      <Steps {...target} testID="target" />
      <Steps {...sellMore} testID="sell_more" />
      <Button
        title={Translate.AboutVelmira_start_earning_button}
        onPress={openRewardsFaq}
        testID="start_earning_button"
      />
    </AboutFrame>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: '100%',
    height: widthPercent(32),
    overflow: 'hidden',
    borderRadius: widthPercent(3),
  },
  description: typography('NotoSansRegular', [3.8, 5.8], COLOR.SECONDARY_TEXT),
  divider: { marginTop: 0 },
  title: typography('NotoSansBold', 'h4', COLOR.PRIMARY_TEXT),
});
