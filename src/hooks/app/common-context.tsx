import { createContext, type PropsWithChildren, useReducer } from 'react';

/** What one screen leaves for another, by convention under the route name of the screen it is for. */
type Note = Readonly<Record<string, unknown>>;
type SharedData = Readonly<Record<string, Note>>;

export interface CommonContextValue {
  commonData: SharedData;
  /** Replaces whole entries. */
  handleUpdateData: (patch: SharedData) => void;
  /** One entry, and how to merge values into it. Not a hook: it may be called anywhere. */
  useCommonData: (key: string) => { contextData: Note; setContextData: (patch: Note) => void };
}

// Undefined without a provider: there is nothing to share then, so reading the context is a
// mistake.
export const CommonContext = createContext<CommonContextValue>(undefined as never);

type Update = SharedData | ((data: SharedData) => SharedData);

function update(data: SharedData, patch: Update): SharedData {
  return { ...data, ...(typeof patch === 'function' ? patch(data) : patch) };
}

function noteAccess(data: SharedData, handleUpdateData: (patch: Update) => void) {
  return (key: string) => ({
    contextData: data[key] ?? {},
    setContextData: (patch: Note) =>
      handleUpdateData((current) => ({ [key]: { ...current[key], ...patch } })),
  });
}

/** Lets screens that do not hold each other exchange short-lived values without the store. */
export function CommonProvider({ children }: PropsWithChildren) {
  const [commonData, handleUpdateData] = useReducer(update, {});
  const value = {
    commonData,
    handleUpdateData,
    useCommonData: noteAccess(commonData, handleUpdateData),
  };
  return <CommonContext value={value}>{children}</CommonContext>;
}
