import { useEffect, useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { CutOffRouteBottomSheet } from '#/screens/home/CutOffRouteBottomSheet';
import { VisitCountdownBanner } from '#/screens/home/VisitCountdownBanner';
import { useAppDispatch } from '#/state/hooks';
import { categoriesConfigurationLoaded } from '#/state/product/actions';
import type { CategoryConfigurationRecord } from '#/types/products';
import dayjs from '#/utils/dates/dayjs';
import { Sample } from './Sample';

const thumbnail = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" rx="12" fill="#DA291C"/></svg>',
)}`;

/** Creates routes whose orders close in so many hours; null for a route without a schedule. */
const createRoutes = (...hours: (number | null)[]): CategoryConfigurationRecord[] =>
  hours.map((hoursLeft, index) => {
    const cutOff = dayjs().add(hoursLeft ?? 0, 'hour');
    return {
      routeTypeId: ['1', '10', '30', '99'][index] ?? index,
      thumbnail,
      cutoffDate: hoursLeft === null ? undefined : cutOff.toISOString(),
      nextVisitDate: hoursLeft === null ? undefined : cutOff.add(1, 'day').format('YYYY-MM-DD'),
    };
  });

const plans = {
  'Time enough': createRoutes(51, 75.5, null, 30.2),
  'Closes soon': createRoutes(5.2),
  'No routes': [],
};

export function DeliveryPage() {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const showPlan = (name: keyof typeof plans) =>
    dispatch(categoriesConfigurationLoaded(plans[name]));
  useEffect(() => {
    dispatch(categoriesConfigurationLoaded(plans['Time enough']));
  }, [dispatch]);
  return (
    <>
      <Sample name="VisitCountdownBanner">
        <VisitCountdownBanner />
        {(Object.keys(plans) as (keyof typeof plans)[]).map((name) => (
          <Button key={name} title={name} onPress={() => showPlan(name)} />
        ))}
      </Sample>
      <Sample name="CutOffRouteBottomSheet">
        <Button title="Next deliveries" onPress={() => setOpen(true)} />
        <CutOffRouteBottomSheet isVisible={isOpen} onClose={() => setOpen(false)} />
      </Sample>
    </>
  );
}
