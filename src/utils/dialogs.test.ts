import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import {
  type DialogNavigation,
  getModelData,
  getParameters,
  modalRefs,
  seperateMethodsAndObjects,
} from './dialogs';

function createNavigation() {
  let route: { name: string; params?: object } = { name: 'home' };
  const navigation: DialogNavigation = {
    getCurrentRoute: () => route,
    dispatch: jest.fn((action) => {
      route = action.payload as typeof route;
    }),
    canGoBack: () => true,
    goBack: () => {
      route = { name: 'home' };
    },
  };
  return { navigation, currentRoute: () => route };
}

test("a dialog's data is in the route parameters, and its screen gets the callbacks back", () => {
  const { navigation, currentRoute } = createNavigation();
  const onConfirm = jest.fn();
  const request = {
    data: { title: 'Sure?' },
    navigationRef: navigation,
    routeName: 'confirmation',
    arrMethods: [undefined, onConfirm],
  };
  Object.defineProperty(onConfirm, 'name', { value: 'onConfirm' });
  modalRefs.show(request);

  const route = currentRoute();
  expect(route).toEqual({
    name: 'confirmation',
    params: { title: 'Sure?', modalId: expect.stringMatching(/^common_/) },
  });
  const props = getParameters<{ title: string; onConfirm?: () => void }>({ route });
  props.onConfirm?.();
  expect(onConfirm).toHaveBeenCalledTimes(1);

  modalRefs.hide(navigation);
  expect(currentRoute().name).toBe('home');
  expect(getParameters<{ onConfirm?: () => void }>({ route }).onConfirm).toBeUndefined();
});

test("a dialog isn't opened again while it is open", () => {
  const { navigation } = createNavigation();
  const request = { data: {}, navigationRef: navigation, routeName: 'x', uniqueModalId: 'welcome' };
  modalRefs.show(request);
  modalRefs.show(request);
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
  expect(getModelData({ data: {} }).modalId).not.toBe(getModelData({ data: {} }).modalId);
});

test('the action and the reference match those of React Navigation', () => {
  const { navigation } = createNavigation();
  modalRefs.show({ data: {}, navigationRef: navigation, routeName: 'x', uniqueModalId: 'id' });
  const action = CommonActions.navigate('x', { modalId: 'id' });
  expect(action).toMatchObject(jest.mocked(navigation.dispatch).mock.calls[0]?.[0] ?? {});
  const reference: DialogNavigation = createNavigationContainerRef<{ home: undefined }>();
  expect(reference).toBeDefined();
});

test('properties are parted into data and callbacks', () => {
  const onPress = () => {};
  expect(seperateMethodsAndObjects({ title: 'a', onPress })).toEqual({
    data: { title: 'a' },
    methods: { onPress },
  });
  expect(getParameters({ title: 'a' })).toEqual({ title: 'a' });
});
