import { getDisplayText } from '#/components/filters/display-text';
import { MessageModal, MessageModalIconKind } from '#/components/popups/MessageModal';
import { RewardBagCorvane } from '#/constants/text-keys';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useCommonReward } from '#/hooks/rewards/use-common-reward';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { bagNewsRead } from '#/state/reward-cart/actions';
import type { RewardCartState } from '#/state/reward-cart/types';
import { getMessageFromTemplate } from '#/utils/texts';

interface BagChangesProps {
  /**
   * True if the total has changed although the prices haven't, for example because a point has
   * another value.
   */
  hasNewTotal?: boolean;
  onClose?: () => void;
}

/** Shows once what a newer catalogue has changed in the bag. */
export function BagChanges({ hasNewTotal = false, onClose }: BagChangesProps) {
  const news = useAppSelector((state) => state.rewardCart.news);
  return (hasNewTotal || news) && <ChangesPopup changes={news ?? []} onClose={onClose} />;
}

interface ChangesPopupProps extends Pick<BagChangesProps, 'onClose'> {
  changes: NonNullable<RewardCartState['news']>;
}

function ChangesPopup({ changes, onClose }: ChangesPopupProps) {
  const { dispatch } = useReduxApi();
  const { pluralizePoints, RewardsViewTranslation, translateTo } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const { cartRewards, totalCheckoutPoints } = useCommonReward();
  const fillIn = (key: string, values: Record<string, string>) =>
    getMessageFromTemplate(translateTo(key), values);

  const lines = changes.map(({ points, title }) => {
    const name = getDisplayText(title, currentLanguageCode);
    if (points === undefined) return fillIn(RewardBagCorvane.reward_bag_news_gone, { name });
    const price = pluralizePoints(
      `${pointFormat(points)} ${RewardsViewTranslation.Order_Content_Pts}`,
      points,
    );
    return fillIn(RewardBagCorvane.reward_bag_news_price, { name, points: price });
  });
  const total = totalCheckoutPoints.totalAmountDisplay;
  if (cartRewards.length > 0) lines.push(fillIn(RewardBagCorvane.reward_bag_news_total, { total }));
  const close = () => {
    dispatch(bagNewsRead());
    onClose?.();
  };
  return (
    <MessageModal
      visible
      iconKind={MessageModalIconKind.WARNING}
      title={translateTo(RewardBagCorvane.reward_bag_news_title)}
      message={lines.join('\n')}
      onButtonPress={close}
      onCloseModal={close}
    />
  );
}
