import { createContext, type PropsWithChildren, useReducer } from 'react';

/**
 * Values that one screen leaves for another, by convention under the route name of the receiving
 * screen.
 */
type Note = Readonly<Record<string, unknown>>;
type SharedData = Readonly<Record<string, Note>>;

export interface CommonContextValue {
  commonData: SharedData;
  /** Replaces whole entries. */
  handleUpdateData: (patch: SharedData) => void;
  /**
   * Returns one entry and a function that merges values into it. Despite its name it isn't a hook,
   * so it can be called anywhere.
   */
  useCommonData: (key: string) => { contextData: Note; setContextData: (patch: Note) => void };
}

// Undefined without a provider, so that reading the context there fails.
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

/** Lets unrelated screens exchange short-lived values without Redux. */
export function CommonProvider({ children }: PropsWithChildren) {
  const [commonData, handleUpdateData] = useReducer(update, {});
  const value = {
    commonData,
    handleUpdateData,
    useCommonData: noteAccess(commonData, handleUpdateData),
  };
  return <CommonContext value={value}>{children}</CommonContext>;
}
