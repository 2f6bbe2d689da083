import { screen } from '@testing-library/react-native';
import { ORDER_MODE, ORDER_STATUS, permissions } from '#/constants';
import { renderInApp } from '#/testing/render';
import type { OrderHistoryRecord } from '#/types/orders';
import { useOrderSettings } from '../use-order-settings';
import { OrderPoints } from './OrderPoints';

interface PointsOfOrderProps {
  order: Partial<OrderHistoryRecord>;
  permission: string;
}

function PointsOfOrder({ order, permission }: PointsOfOrderProps) {
  return (
    <OrderPoints
      order={{ id: 1, ...order }}
      settings={useOrderSettings()}
      selectedTab={ORDER_MODE.ONLINE}
      user_permissions={permission}
    />
  );
}

const { CE, CEDO, DO } = permissions;
const delivered = { orderStatus: ORDER_STATUS.DELIVERED, deliveredPoints: 12 };
const returned = { orderStatus: ORDER_STATUS.RETURN, isReturnOrder: true, deliveredPoints: 5 };

test.each<[string, PointsOfOrderProps['order'], string, RegExp | undefined]>([
  ['a store that collects points', delivered, CE, /12 p/],
  ['one that orders too', delivered, CEDO, /12 p/],
  ['one that only orders', delivered, DO, undefined],
  ['a return', returned, CE, /^- 5 p/],
])('the points of an order: %s', (_name, order, permission, expected) => {
  renderInApp(<PointsOfOrder order={order} permission={permission} />);
  expect(screen.queryAllByText(expected ?? /\d/)).toHaveLength(expected ? 1 : 0);
});
