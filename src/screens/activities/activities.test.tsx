import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/testing/render';
import { OpportunityActivityItem } from './OpportunityActivityItem';

test('a section shows its first four activities, and hands back the whole record of the pressed one', () => {
  const data = Array.from({ length: 6 }, (_, index) => ({
    id: `video-${index}`,
    // Titles repeat.
    titleText: index < 2 ? 'The perfect cooler' : `Film ${index}`,
    limit: index,
  }));
  const onPressItem = jest.fn();
  renderInApp(<OpportunityActivityItem title="Videos" data={data} onPressItem={onPressItem} />);
  expect(screen.getAllByText('The perfect cooler')).toHaveLength(2);
  expect(screen.getByText('Film 3')).toBeOnTheScreen();
  expect(screen.queryByText('Film 4')).toBeNull();
  fireEvent.press(screen.getByText('Film 2'));
  expect(onPressItem).toHaveBeenCalledWith(data[2]);
});
