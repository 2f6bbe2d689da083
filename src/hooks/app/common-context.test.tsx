import { act, renderHook } from '@testing-library/react-native';
import { use } from 'react';
import { CommonContext, CommonProvider } from './common-context';

test('a value is merged by its key and replaced as a whole; others stay', async () => {
  const { result } = renderHook(() => use(CommonContext), { wrapper: CommonProvider });
  const read = (key: string) => result.current.useCommonData(key);
  expect(read('games').contextData).toEqual({});

  await act(async () => {
    read('games').setContextData({ updateGameList: true });
    read('games').setContextData({ isLose: false });
    read('terms').setContextData({ index: 1 });
  });
  expect(read('games').contextData).toEqual({ updateGameList: true, isLose: false });

  const { handleUpdateData } = result.current;
  await act(async () => handleUpdateData({ games: { isLose: true } }));
  expect(result.current.commonData).toEqual({ games: { isLose: true }, terms: { index: 1 } });
  expect(result.current.handleUpdateData).toBe(handleUpdateData);
});
