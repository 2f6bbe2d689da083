import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { ActivityAPI } from '#/api/endpoints/activities';
import { TargetAPI } from '#/api/endpoints/rewards';
import { OcelisAPI } from '#/api/endpoints/shelf-photos';
import { environment } from '#/api/environment';
import { growthBook } from '#/api/remote-flags';
import { ContentTag, growthBookFeatureFlags as keys, SellMoreType, targetTypes } from '#/constants';
import { contentSuccessWithToken } from '#/state/global/actions';
import { changeCurrentStore } from '#/state/store/actions';
import { createDeferred } from '#/testing/deferred';
import { renderInApp } from '#/testing/render';
import { TargetView } from './TargetView';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: () => true,
}));

const createResponse = <Body,>(data: Body) => ({
  status: 200 as const,
  data,
  request: { url: '' },
});
const store = { currentStore: { storeId: 'A' } };
const getTargets = jest.spyOn(TargetAPI, 'getTargets');
const switchOn = (isOn: boolean) =>
  growthBook.setFeatures({
    [keys.ENABLE_SELL_MORE_BFF]: { defaultValue: isOn },
    [keys.ENABLE_SELL_MORE_BFF_HOMEPAGE]: { defaultValue: isOn },
  });

test('each store sees its own targets, and a message if it has none', async () => {
  switchOn(false);
  const target = { salesTargetId: 1, type: targetTypes.productTarget };
  getTargets.mockResolvedValueOnce(createResponse({ data: [target] }));
  const { dispatch } = renderInApp(<TargetView />, { store });
  await screen.findByText('Ideas for your store');

  getTargets.mockResolvedValueOnce(createResponse({ data: [] }));
  act(() => void dispatch(changeCurrentStore({ storeId: 'B' })));
  await screen.findByText('No targets right now');
  expect(screen.queryByText('Ideas for your store')).toBeNull();
  expect(getTargets).toHaveBeenCalledTimes(2);
});

test('a store without sales targets still sees the tasks for its shelves', async () => {
  switchOn(true);
  getTargets.mockResolvedValue(createResponse({ data: [] }));
  const mustHave = { id: 1, targetType: targetTypes.mustHaveProduct, productList: [{ a: true }] };
  const data = [1, 2, 3].map((id) => ({ ...mustHave, id }));
  const perfectStoreBFf = jest
    .spyOn(ActivityAPI, 'perfectStoreBFf')
    .mockResolvedValue(createResponse({ mustHaveProducts: { data } }));
  const section = { id: SellMoreType.MustHaves, tags: [ContentTag.SELL_MORE_DISPLAY_ORDER] };
  const global = { contentDataWithToken: [section] };
  const { unmount } = renderInApp(<TargetView />, { store, global });
  expect(await screen.findAllByText('MUST-HAVE PRODUCTS')).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: 'See all' }));
  expect(screen.getAllByText('MUST-HAVE PRODUCTS')).toHaveLength(3);
  expect(perfectStoreBFf).toHaveBeenCalledTimes(1);

  unmount();
  renderInApp(<TargetView />, { store: { ...store, accessList: { sell_more: false } }, global });
  await screen.findByText('No targets right now');
});

test('when the user comes back, data that could not be loaded and the photo tasks are requested again', async () => {
  switchOn(true);
  const failure = { status: 500, data: {}, request: { url: '' } };
  getTargets.mockResolvedValue(failure as never);
  const perfectStoreBFf = jest
    .spyOn(ActivityAPI, 'perfectStoreBFf')
    .mockResolvedValue(failure as never);
  const photoTasks = jest
    .spyOn(OcelisAPI, 'getStoreExecutionList')
    .mockResolvedValue(createResponse({ data: { tasks: [] } }) as never);
  const uid = `${environment.COUNTRY_IDENTIFIER}_Targets_Ocelis`;
  const section = { id: SellMoreType.MustHaves, tags: [ContentTag.SELL_MORE_DISPLAY_ORDER] };
  const visits: (() => void)[] = [];
  const addListener = (_: string, listener: () => void) => {
    visits.push(listener);
    return () => {};
  };
  renderInApp(
    <NavigationContext
      value={{ addListener, isFocused: () => true } as unknown as NavigationProp<ParamListBase>}
    >
      <TargetView />
    </NavigationContext>,
    {
      store,
      global: { contentDataWithToken: [section], featureFlags: [{ uid, enable: 'true' }] },
    },
  );
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText('No targets right now')).toBeNull();

  const mustHave = { id: 1, targetType: targetTypes.mustHaveProduct, productList: [{ a: true }] };
  perfectStoreBFf.mockResolvedValue(createResponse({ mustHaveProducts: { data: [mustHave] } }));
  getTargets.mockClear();
  getTargets.mockResolvedValue(createResponse({ data: [{ salesTargetId: 1 }] }));
  const visit = () => act(() => visits.forEach((listener) => void listener()));
  visit();
  await screen.findByText('MUST-HAVE PRODUCTS');
  perfectStoreBFf.mockClear();
  photoTasks.mockClear();
  visit();
  await waitFor(() => expect(getTargets).toHaveBeenCalledTimes(1));
  expect(perfectStoreBFf).not.toHaveBeenCalled();
  expect(photoTasks).toHaveBeenCalledTimes(1);
});

test('photo tasks that fail to load have a retry button in their place, and appear after it', async () => {
  switchOn(true);
  getTargets.mockResolvedValue(createResponse({ data: [{ salesTargetId: 1 }] }));
  const list = jest.spyOn(OcelisAPI, 'getStoreExecutionList');
  list.mockRejectedValueOnce(new Error('offline'));
  const uid = `${environment.COUNTRY_IDENTIFIER}_Targets_Ocelis`;
  const global = { featureFlags: [{ uid, enable: 'true' }] };
  renderInApp(<TargetView />, { store, global });
  const place = within(await screen.findByTestId('opportunities_view_improve'));
  const retry = place.getByRole('button', { name: 'Try again' });
  screen.getByText('Ideas for your store');

  const { promise, resolve: give } = createDeferred<never>();
  list.mockReturnValueOnce(promise);
  fireEvent.press(retry);
  screen.getByText('Ideas for your store');
  const tasks = [{ executionId: '7', status: 'Pending', taskTitle: { en: 'A tidy cooler' } }];
  await act(async () => give(createResponse({ data: { tasks } }) as never));
  await place.findByText('A tidy cooler');
  expect(place.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('a store with photo tasks alone sees all of them, since it has no button for the others', async () => {
  switchOn(true);
  getTargets.mockResolvedValue(createResponse({ data: [] }));
  const tasks = [1, 2, 3].map((id) => ({ executionId: `${id}`, status: 'Pending' }));
  jest
    .spyOn(OcelisAPI, 'getStoreExecutionList')
    .mockResolvedValue(createResponse({ data: { tasks } }) as never);
  const uid = `${environment.COUNTRY_IDENTIFIER}_Targets_Ocelis`;
  const global = { featureFlags: [{ uid, enable: 'true' }] };
  renderInApp(<TargetView />, { store, global });
  await screen.findByTestId('photo_task_1');
  screen.getByTestId('photo_task_3');
});

test('the message that there are no targets waits for the tasks for the shelves', async () => {
  growthBook.setFeatures({ [keys.ENABLE_SELL_MORE_BFF]: { defaultValue: true } });
  getTargets.mockResolvedValue(createResponse({ data: [] }));
  const { promise } = createDeferred<never>();
  const perfectStoreBFf = jest.spyOn(ActivityAPI, 'perfectStoreBFf').mockReturnValue(promise);
  const section = { id: SellMoreType.MustHaves, tags: [ContentTag.SELL_MORE_DISPLAY_ORDER] };
  const { dispatch, getState } = renderInApp(<TargetView />, { store });
  const empty = 'No targets right now';
  await waitFor(() => expect(getState().target.targets).toEqual([]));
  expect(screen.queryByText(empty)).toBeNull();
  expect(perfectStoreBFf).not.toHaveBeenCalled();
  act(() => void dispatch(contentSuccessWithToken({ payload: [section], request: {} })));
  await waitFor(() => expect(perfectStoreBFf).toHaveBeenCalled());
  expect(screen.queryByText(empty)).toBeNull();
});

test('the tasks that another tab has loaded are shown while they are loaded again', async () => {
  switchOn(true);
  getTargets.mockResolvedValue(createResponse({ data: [] }));
  const { promise } = createDeferred<never>();
  const perfectStoreBFf = jest.spyOn(ActivityAPI, 'perfectStoreBFf').mockReturnValue(promise);
  const section = { id: SellMoreType.MustHaves, tags: [ContentTag.SELL_MORE_DISPLAY_ORDER] };
  const mustHave = { id: 1, targetType: targetTypes.mustHaveProduct, productList: [{ a: true }] };
  renderInApp(<TargetView />, {
    store,
    global: { contentDataWithToken: [section] },
    activity: { mustHaveProducts: { data: [mustHave] } },
    loads: { storeId: 'A', statuses: { perfectStore: 'fulfilled' } },
  });
  await waitFor(() => expect(perfectStoreBFf).toHaveBeenCalled());
  screen.getByText('MUST-HAVE PRODUCTS');
});
