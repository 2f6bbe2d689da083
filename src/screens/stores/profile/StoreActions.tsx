import { useState } from 'react';
import { View } from 'react-native';
import { RowSection } from '#/components/buttons/RowSection';
import { Icon } from '#/components/display/Icon';
import { HelpBottomSheetHelpline } from '#/components/help/HelpBottomSheetHelpline';
import { useHelpline } from '#/components/help/use-helpline';
import { color } from '#/components/theme/colors';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { AddStoreHelplinePopup } from './AddStoreHelplinePopup';
import type { useMyStores } from './use-my-stores';

const Arrow = () => (
  <Icon type={Icon.Types.Feather} name="chevron-right" size={22} color={color._565E66} />
);

export function StoreActions({ profile }: { profile: ReturnType<typeof useMyStores> }) {
  const { Translate } = useTranslate();
  const helpline = useHelpline();
  const [isHelpOpen, setHelpOpen] = useState(false);
  const rows = [
    {
      id: 'rewards',
      name: Translate.HomeView_tradePointsText,
      SvgIcon: appImages.RewardsIcon,
      isShown: profile.hasRewards,
      onPress: profile.handleTradeForRewards,
    },
    {
      id: 'transfer',
      name: Translate.Transfer_points_header_title,
      SvgIcon: appImages.PointsIcon,
      isShown: profile.isShowTransferButton,
      onPress: profile.handleTransferPoints,
    },
    {
      id: 'add',
      name: Translate.MyProfileView_add_new_store,
      SvgIcon: appImages.shopIcon,
      isShown: profile.canAddStore,
      onPress: profile.addStoreFeatureOnlineFlow ? profile.onAddStore : () => setHelpOpen(true),
    },
    {
      id: 'faq',
      name: Translate.footer_faq,
      SvgIcon: appImages.FAQ,
      isShown: true,
      onPress: profile.navigateToFAQ,
    },
  ];
  return (
    <View>
      {rows
        .filter(({ isShown }) => isShown)
        .map(({ id, SvgIcon, name, onPress }) => (
          <RowSection
            key={id}
            name={name}
            Image={<SvgIcon width={24} height={24} color={color._005CAE} />}
            ArrowIcon={Arrow}
            onPress={onPress}
            testID={`store_action_${id}`}
          />
        ))}
      <HelpBottomSheetHelpline
        headingText={helpline.titleWithNumber}
        firstLineText={helpline.hours}
        onIconPress={helpline.call}
      />
      <AddStoreHelplinePopup
        visible={isHelpOpen}
        closeConfirmationModal={() => setHelpOpen(false)}
      />
    </View>
  );
}
