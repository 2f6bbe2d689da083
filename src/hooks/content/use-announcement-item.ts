import { useEffect, useEffectEvent, useState } from 'react';
import { Platform } from 'react-native';
import { ContentTag, VideoType } from '#/constants';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useDeliveryEstimate } from '#/hooks/basket/use-delivery-estimate';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { links } from '#/platform/links';
import { useAppSelector } from '#/state/hooks';
import { selectStoreContent, selectStoreId, selectStoreType } from '#/state/selectors';
import type { ContentItem } from '#/types/content';
import { isRecord } from '#/utils/records';
import {
  getClubPicture,
  hasTag,
  listAnnouncements,
  mayRemindOfDelivery,
  sortByPosition,
} from './announcements';
import { getBannerDestination } from './banner-pages';

/** The `url` of an announcement that opens another app, Brastoria. */
const externalAppMark = 'OPEN_BRASTORIA';

/** Checks once for each store whether a reminder of the next delivery still makes sense. */
function useDelivery(hasDeliveryBanner: boolean) {
  const storeId = useAppSelector(selectStoreId);
  const dates = useAppSelector((state) => state.order.estimatedDeliveryDates);
  const { isNotRequiredDeliveryDate } = useLocalFeatureFlag();
  const { isBFFDeliveryEstimateEnabled } = useGBFeatureFlagHook();
  const { getDeliveryEstimate } = useDeliveryEstimate();
  const [check, setCheck] = useState({ storeId, isRunning: false, isVisible: true });

  const start = useEffectEvent(async () => {
    if (isNotRequiredDeliveryDate || !isBFFDeliveryEstimateEnabled || dates?.length) return;
    setCheck({ storeId, isRunning: true, isVisible: true });
    const deliveryDates = await getDeliveryEstimate(isBFFDeliveryEstimateEnabled).catch(
      () => undefined,
    );
    const isVisible = mayRemindOfDelivery(deliveryDates, Date.now());
    const result = { storeId, isRunning: false, isVisible };
    setCheck((current) => (current.storeId === storeId ? result : current));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: reloads when the store changes
  useEffect(() => {
    if (hasDeliveryBanner) void start();
  }, [hasDeliveryBanner, storeId]);

  const isCurrent = check.storeId === storeId;
  return {
    deliveryDataLoading: isCurrent && check.isRunning,
    isDeliveryBannerVisible: !isCurrent || check.isVisible,
  };
}

function useExternalApp() {
  const configuration = useFeatureFlagHook();
  const deepLink = configuration.Config_BrastoriaDeeplink;
  const storeLink =
    Platform.OS === 'ios'
      ? configuration.Config_BrastoriaAppStoreLink
      : configuration.Config_BrastoriaPlayStoreLink;
  const openStore = async () => {
    if (storeLink) await links.open(storeLink);
  };
  const open = async () => {
    if (!deepLink) return openStore();
    await links.open(deepLink).catch((error: unknown) => {
      // The app is not installed.
      if (isRecord(error) && error.code === 'EUNSPECIFIED') return openStore();
    });
  };
  return { openExternalApp: () => void open().catch(() => {}) };
}

function useOnPress(fromDetailPage: boolean) {
  const { RedirectToView } = useNavigate();
  const { openExternalApp } = useExternalApp();
  const { isNewDesignEnabled: isNewDesign } = useGBFeatureFlagHook();
  const { ClubLoyalty_Program } = useFeatureFlagHook();
  const storeType = useAppSelector(selectStoreType);
  const videoURL = useAppSelector((state) => state.store.currentStore?.videoBannerURL) ?? '';
  const [modalVisible, setModalVisible] = useState(false);

  const onPressTitleAndContent = (entry?: { item: ContentItem }) => {
    if (entry && hasTag(entry.item, ContentTag.CLICKABLEBANNER)) {
      const destination = getBannerDestination(entry.item.landingPage ?? '', {
        isNewDesign,
        storeType,
      });
      if (destination) RedirectToView(destination.name, destination.params);
    } else if (isNewDesign && !fromDetailPage) {
      RedirectToView(views.newsAndAnnouncementsView);
    }
  };

  const onPressAnnouncementCard = ({ item }: { item: ContentItem }) => {
    const videoId = item.id;
    if (item.url === externalAppMark) {
      openExternalApp();
    } else if (!isNewDesign && item.videos?.length) {
      RedirectToView(views.videoInfo, { videoId, videoType: VideoType.AnnouncementVideo });
    } else if (hasTag(item, ContentTag.InteractiveVideo)) {
      RedirectToView(views.videoWebView, { videoId, videoURL });
    } else if (hasTag(item, ContentTag.LOYALTY_CLUB) && ClubLoyalty_Program) {
      setModalVisible(true);
    } else {
      onPressTitleAndContent({ item });
    }
  };

  return { modalVisible, setModalVisible, onPressTitleAndContent, onPressAnnouncementCard };
}

interface Options {
  /** True on the page of all announcements, which a press then doesn't open again. */
  fromDetailPage?: boolean;
}

/** The announcements and banners for the current store, with their press handlers. */
export function useAnnouncementItem({ fromDetailPage = false }: Options = {}) {
  const contents = useAppSelector(selectStoreContent);
  const currentStoreType = useAppSelector(selectStoreType);
  const videoBannerURL = useAppSelector((state) => state.store.currentStore?.videoBannerURL);
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { ClubLoyalty_Program } = useFeatureFlagHook();
  const announcements = listAnnouncements(contents, {
    storeType: currentStoreType,
    videoBannerURL,
  });
  const isDeliveryBanner = (item: ContentItem) => hasTag(item, ContentTag.DELIVERY_BANNER);
  const { deliveryDataLoading, isDeliveryBannerVisible } = useDelivery(
    announcements.some(isDeliveryBanner),
  );
  return {
    ...useOnPress(fromDetailPage),
    currentStoreType,
    announcementsContent: sortByPosition(
      announcements.filter((item) => isDeliveryBannerVisible || !isDeliveryBanner(item)),
    ),
    clickableContent: contents.filter(
      (item) =>
        hasTag(item, ContentTag.CLICKABLEBANNER) &&
        hasTag(item, currentStoreType) &&
        // A banner that is also an announcement is only shown once.
        !announcements.includes(item),
    ),
    aboutVelmiraBackgroundImage: ClubLoyalty_Program ? getClubPicture(contents) : undefined,
    deliveryDataLoading,
    enableNewDesign: isNewDesignEnabled,
  };
}
