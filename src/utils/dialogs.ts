import type { NavigationAction } from '@react-navigation/native';

type Method = (...values: never[]) => unknown;
type Methods = Record<string, Method>;
type DialogData = Record<string, unknown>;

/** The part of the navigation container's ref that dialogs need. */
export interface DialogNavigation {
  getCurrentRoute: () => { params?: object } | undefined;
  dispatch: (action: NavigationAction) => void;
  canGoBack: () => boolean;
  goBack: () => void;
}

interface ModelRequest {
  data: DialogData;
  idPrefix?: string;
  uniqueModalId?: string;
  /** Callbacks. The dialog gets each as the prop with the function's own `name`. */
  arrMethods?: readonly (Method | null | undefined)[];
}

interface DialogRequest extends ModelRequest {
  navigationRef: DialogNavigation;
  routeName: string;
}

/** Callbacks of the open dialogs, by id, because route parameters may only contain data. */
const dialogMethods = new Map<string, Methods>();

function currentModalId(navigationRef: DialogNavigation): string | undefined {
  const parameters: { modalId?: string } | undefined = navigationRef.getCurrentRoute()?.params;
  return parameters?.modalId;
}

/** Returns the id, the route parameters and the callbacks of a dialog. */
export function getModelData({
  data,
  idPrefix = 'common',
  uniqueModalId,
  arrMethods = [],
}: ModelRequest) {
  const randomSuffix = Math.random().toString(36).slice(2) + Date.now().toString(36);
  const modalId = uniqueModalId || `${idPrefix}_${randomSuffix}`;
  const methods: Methods = {};
  for (const method of arrMethods) {
    if (method?.name) methods[method.name] = method;
  }
  return { modalId, dataWithModelId: { ...data, modalId }, methods };
}

/** Opens the dialog's route, unless the same dialog is already open. */
export function showDialog({
  navigationRef,
  dataWithModelId,
  routeName,
}: {
  navigationRef: DialogNavigation;
  dataWithModelId: DialogData & { modalId: string };
  routeName: string;
}): void {
  if (currentModalId(navigationRef) === dataWithModelId.modalId) return;
  navigationRef.dispatch({
    type: 'NAVIGATE',
    payload: { name: routeName, params: dataWithModelId },
  });
}

export const modalRefs = {
  show({ navigationRef, routeName, ...request }: DialogRequest): void {
    const { modalId, dataWithModelId, methods } = getModelData(request);
    dialogMethods.set(modalId, methods);
    showDialog({ navigationRef, dataWithModelId, routeName });
  },

  /** Updates the data of the dialog if it is the current route. */
  update(navigationRef: DialogNavigation, modalId: string, params: DialogData): void {
    if (currentModalId(navigationRef) !== modalId) return;
    navigationRef.dispatch({ type: 'SET_PARAMS', payload: { params } });
  },

  hide(navigationRef: DialogNavigation): void {
    const modalId = currentModalId(navigationRef);
    if (!modalId || !navigationRef.canGoBack()) return;
    navigationRef.goBack();
    dialogMethods.delete(modalId);
  },
};

export function seperateMethodsAndObjects(props: object): { data: DialogData; methods: Methods } {
  const data: DialogData = {};
  const methods: Methods = {};
  for (const [name, value] of Object.entries(props)) {
    if (typeof value === 'function') methods[name] = value;
    else data[name] = value;
  }
  return { data, methods };
}

/**
 * Returns the props of a dialog's screen. If it is rendered as a route, these are its parameters
 * and callbacks.
 */
export function getParameters<T extends object>(props: T | { route: { params?: object } }): T {
  if (!('route' in props)) return props;
  const parameters: { modalId?: string } = props.route.params ?? {};
  return { ...parameters, ...dialogMethods.get(parameters.modalId ?? '') } as T;
}
