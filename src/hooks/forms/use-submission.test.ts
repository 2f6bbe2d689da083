import { act, renderHook } from '@testing-library/react-native';
import { createDeferred } from '#/testing/deferred';
import { useSubmission } from './use-submission';

test('a press only submits after the previous one has finished, with or without an error', async () => {
  const response = createDeferred<string>();
  const send = jest.fn((_name: string) => response.promise);
  const { result } = renderHook(() => useSubmission(send));
  const { submit } = result.current;

  // Both presses come before anything is re-rendered.
  act(() => void [submit('Ana'), submit('Ana')]);
  expect(send.mock.calls).toEqual([['Ana']]);
  expect(result.current.isBusy).toBe(true);
  await act(async () => response.resolve('accepted'));
  expect(result.current.isBusy).toBe(false);

  send.mockRejectedValueOnce(new Error('No response'));
  await act(() => expect(submit('Ana')).rejects.toThrow('No response'));
  await act(async () => expect(await submit('Ana')).toBe('accepted'));
});
