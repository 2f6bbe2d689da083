import type { NavigationAction } from '@react-navigation/native';

type Method = (...values: never[]) => unknown;
type Methods = Record<string, Method>;
type DialogData = Record<string, unknown>;

/** What dialogs need of the navigation container's reference. */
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
  arrMethods?: readonly (Method | null | undefined)[];
}

interface DialogRequest extends ModelRequest {
  navigationRef: DialogNavigation;
  routeName: string;
}

/** Route parameters hold data only; the callbacks of the open dialogs wait here under their ids. */
const dialogMethods = new Map<string, Methods>();

function currentModalId(navigationRef: DialogNavigation): string | undefined {
  const parameters: { modalId?: string } | undefined = navigationRef.getCurrentRoute()?.params;
  return parameters?.modalId;
}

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

/** Opens the dialog's route, unless that very dialog is showing. */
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

  /** Gives the dialog newer data while it is the one that shows. */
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

/** What a dialog's screen was given: its own properties, or as a route the parameters and callbacks. */
export function getParameters<T extends object>(props: T | { route: { params?: object } }): T {
  if (!('route' in props)) return props;
  const parameters: { modalId?: string } = props.route.params ?? {};
  return { ...parameters, ...dialogMethods.get(parameters.modalId ?? '') } as T;
}
