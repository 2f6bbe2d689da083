import { screen } from '@testing-library/react-native';
import { renderInApp } from '#/testing/render';
import { MonthlyProgressBottomSheet } from './MonthlyProgressBottomSheet';

test('each month shows its progress, or that it is still to come', () => {
  renderInApp(
    <MonthlyProgressBottomSheet
      visible
      onCloseModal={() => {}}
      averageLabel="Average"
      average=""
      pendingLabel="To come"
      data={[
        { month: 'MARCH', actualAmount: 4 },
        { month: 'april', actualAmount: null },
        { month: 'April', actualAmount: null },
      ]}
    />,
  );
  expect(screen.getByText('Average: 0')).toBeTruthy();
  expect(screen.getByText('March')).toBeTruthy();
  expect(screen.getByText('4')).toBeTruthy();
  expect(screen.getAllByText('April')).toHaveLength(2);
  expect(screen.getAllByText('To come')).toHaveLength(2);
});
