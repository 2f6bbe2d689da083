import { useState } from 'react';
import { EasyOrderBanner } from '#/components/cards/EasyOrderBanner';
import { YourOrdersTab } from '#/components/cards/YourOrdersTab';
import { Button, Text } from '#/components/kit';
import { SuggestedOrderPopUp } from '#/components/popups/SuggestedOrderPopUp';
import type { ExpressOrderPopUpType } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { Sample } from './Sample';

interface Popup {
  kind: keyof typeof ExpressOrderPopUpType;
  count?: number | string;
}

const popups: Record<string, Popup> = {
  'Added to the basket': { kind: 'ExpressOrder', count: '999+' },
  'Add a suggested order': { kind: 'SOExpressOrder' },
  'Add it again': { kind: 'RepeatExpressOrder', count: 12 },
  'Change the category': { kind: 'SwitchingCategory' },
};

export function OrderCardsPage() {
  const { Translate } = useTranslate();
  const [open, setOpen] = useState<Popup>();
  const [said, setSaid] = useState('nothing yet');
  const close = (answer: string) => () => {
    setSaid(answer);
    setOpen(undefined);
  };
  return (
    <>
      <Sample name="EasyOrderBanner">
        <EasyOrderBanner translate={Translate} onButtonPress={() => setSaid('browse')} />
      </Sample>
      <Sample name="YourOrdersTab">
        <YourOrdersTab
          firstTabText="Online orders"
          secondTabText="Delivered orders"
          onOnlineOrders={() => setSaid('online')}
          onDeliveredOrders={() => setSaid('delivered')}
        />
        <Text>{`Last answer: ${said}`}</Text>
      </Sample>
      <Sample name="SuggestedOrderPopUp">
        {Object.entries(popups).map(([name, popup]) => (
          <Button key={name} title={name} onPress={() => setOpen(popup)} />
        ))}
        {open && (
          <SuggestedOrderPopUp
            visible
            PopupType={open.kind}
            count={open.count}
            totalAmount="$1,240.50"
            extraData={{ categoryName: 'Snacks' }}
            translate={Translate}
            onDismiss={close('dismissed')}
            onGoToBasket={close('main action')}
            onContinueShoppingClick={close('second action')}
            testID="addAllToBasket_popup"
          />
        )}
      </Sample>
    </>
  );
}
