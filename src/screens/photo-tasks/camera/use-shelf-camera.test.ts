import { act, renderHook } from '@testing-library/react-native';
import { pictures } from '#/platform/image-picker';
import { checkImageQuality } from '#/platform/image-quality';
import { createDeferred } from '#/testing/deferred';
import { useShelfCamera } from './use-shelf-camera';

jest.mock('#/platform/image-quality', () => ({ checkImageQuality: jest.fn() }));
jest.mock('#/platform/image-picker', () => ({ pictures: { remove: jest.fn(async () => {}) } }));

const photo = {
  uri: 'file:///cache/1.jpg',
  type: 'image/jpeg',
  name: '1.jpg',
  width: 8,
  height: 6,
};

test('a camera that is closed while it checks a photo returns none, and keeps no file', async () => {
  let endCheck = (_result: string) => {};
  const checking = new Promise<string>((resolve) => {
    endCheck = resolve;
  });
  jest.mocked(checkImageQuality).mockReturnValue(checking);
  const onResult = jest.fn();
  const { result, unmount } = renderHook(() => useShelfCamera(onResult));
  result.current.camera.current = { takePhoto: async () => photo };
  await act(() => result.current.takePhoto());
  await act(async () => {
    result.current.confirm();
    await new Promise((resolve) => setTimeout(resolve, 5));
  });
  expect(checkImageQuality).toHaveBeenCalled();

  unmount();
  expect(pictures.remove).toHaveBeenCalledWith(photo);
  await act(async () => endCheck('{"Issue":{"Blur":"No","Contrast":"No","Glare":"No"}}'));
  expect(onResult).not.toHaveBeenCalled();
});

test('a camera that is closed while it takes a photo keeps no file either', async () => {
  const taken = createDeferred<typeof photo>();
  jest.mocked(pictures.remove).mockClear();
  const { result, unmount } = renderHook(() => useShelfCamera(jest.fn()));
  result.current.camera.current = { takePhoto: () => taken.promise };
  const isDone = result.current.takePhoto();
  unmount();
  taken.resolve(photo);
  await isDone;
  expect(pictures.remove).toHaveBeenCalledWith(photo);
});
