import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { renderInApp } from '#/testing/render';
import { FastImage, type FastImageProps } from './FastImage';

const placeholder = { uri: 'https://trevalo.example/nothing.png' };

test('which image is shown, also after an error', () => {
  const { rerender } = renderInApp(<FastImage placeholder={placeholder} />);
  const show = (props: FastImageProps) => {
    rerender(<FastImage placeholder={placeholder} {...props} />);
    return screen.getByTestId('img_fast_image_').props.source;
  };
  const [one, two] = ['https://trevalo.example/1.png', 'https://trevalo.example/2.png'];

  expect(show({})).toMatchObject([placeholder]);
  expect(show({ imagePath: one, source: { uri: two } })).toMatchObject([{ uri: one }]);
  expect(show({ imagePath: one, source: { uri: two }, isSourceVisible: true })).toMatchObject([
    { uri: two },
  ]);

  show({ imagePath: one });
  fireEvent(screen.getByTestId('img_fast_image_'), 'error', { nativeEvent: { error: 'gone' } });
  expect(show({ imagePath: one })).toMatchObject([placeholder]);
  // A list reuses a row for another product.
  expect(show({ imagePath: two })).toMatchObject([{ uri: two }]);
});

test('a row that is used again for an entry without a picture waits for none', () => {
  jest.useFakeTimers();
  const waitAWhile = () => act(() => jest.advanceTimersByTime(1_000));
  const { rerender } = renderInApp(<FastImage imagePath="https://trevalo.example/1.png" />);
  fireEvent(screen.getByTestId('img_fast_image_'), 'loadStart');
  waitAWhile();
  screen.getByTestId('activity_indicator');
  rerender(<FastImage />);
  waitAWhile();
  expect(screen.queryByTestId('activity_indicator')).toBeNull();
});

test('an image that has failed on a bad connection is loaded again', async () => {
  jest.useFakeTimers();
  const prefetch = jest.spyOn(Image, 'prefetch').mockResolvedValue(false);
  const uri = 'https://trevalo.example/3.png';
  renderInApp(<FastImage imagePath={uri} placeholder={placeholder} />);
  const getSource = () => screen.getByTestId('img_fast_image_').props.source;
  fireEvent(screen.getByTestId('img_fast_image_'), 'error', { nativeEvent: { error: 'timeout' } });
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(prefetch).toHaveBeenCalledTimes(1);
  expect(getSource()).toMatchObject([placeholder]);
  prefetch.mockResolvedValue(true);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(getSource()).toMatchObject([{ uri }]);

  // Loaded, but damaged.
  fireEvent(screen.getByTestId('img_fast_image_'), 'error', { nativeEvent: { error: 'damaged' } });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(prefetch).toHaveBeenCalledTimes(2);
  expect(getSource()).toMatchObject([placeholder]);
});
