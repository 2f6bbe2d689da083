import { useEffect, useEffectEvent, useState } from 'react';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { ListLoader } from '#/components/feedback/waiting';
import { RewardBagCorvane } from '#/constants/text-keys';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { useBagCheck } from './use-bag-check';

/**
 * Replaces a bag whose prices are from another day, and loads today's. Outdated prices can't be
 * used: the store would pay for missing points at the wrong rate.
 */
export function UnpricedBag() {
  const { Translate, translateTo } = useTranslate();
  const checkBag = useBagCheck();
  const [hasFailed, setFailed] = useState(false);
  const loadPrices = async () => {
    setFailed(false);
    setFailed((await checkBag()) === 'unknown');
  };
  const begin = useEffectEvent(loadPrices);
  useEffect(() => void begin(), []);
  if (!hasFailed) return <ListLoader />;
  return (
    <EmptyResult
      imageContainerStyle={noPicture}
      noResultTitle={translateTo(RewardBagCorvane.reward_bag_unpriced_title)}
      noResultSubTitle={translateTo(RewardBagCorvane.reward_bag_unpriced_description)}
      showButton
      buttonTitle={Translate.No_Internet_Try_Again}
      onButtonClick={() => void loadPrices()}
    />
  );
}

const noPicture = { height: 0, marginTop: widthPercent(10), marginBottom: 0 };
