import { useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { EasyOrderBanner } from '#/components/buttons/EasyOrderBanner';
import { Text } from '#/components/display/Text';
import { SuggestedOrderPopUp } from '#/components/popups/SuggestedOrderPopUp';
import { SourceSansProRegular } from '#/components/theme/fonts';
import type { ExpressOrderPopUpType } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { BarChart } from '#/screens/orders/chart/BarChart';
import { YourOrdersTab } from '#/screens/orders/YourOrdersTab';
import { Sample } from './Sample';

const weeks = [
  { label: '5 Jun', value: 210 },
  { label: '12 Jun', value: 0 },
  { label: '19 Jun', value: 640 },
  { label: '26 Jun', value: 320 },
  { label: '3 Jul', value: 1240 },
  { label: '10 Jul', value: 810 },
];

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
  const [lastAction, setLastAction] = useState('nothing yet');
  const close = (action: string) => () => {
    setLastAction(action);
    setOpen(undefined);
  };
  return (
    <>
      <Sample name="EasyOrderBanner">
        <EasyOrderBanner translate={Translate} onButtonPress={() => setLastAction('browse')} />
      </Sample>
      <Sample name="BarChart">
        <BarChart
          data={weeks}
          yAxisLabelFunction={(value) => `$ ${value}`}
          yLabelFontTtf={SourceSansProRegular}
          yLabelFontSize={12}
          xLabelFontTtf={SourceSansProRegular}
          xLabelFontSize={12}
        />
      </Sample>
      <Sample name="YourOrdersTab">
        <YourOrdersTab
          firstTabText="Online orders"
          secondTabText="Delivered orders"
          onOnlineOrders={() => setLastAction('online')}
          onDeliveredOrders={() => setLastAction('delivered')}
        />
        <Text>{`Last action: ${lastAction}`}</Text>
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
