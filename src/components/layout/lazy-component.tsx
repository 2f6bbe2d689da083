import { type ComponentType, type ReactNode, startTransition, useEffect, useState } from 'react';

/** Lazy loading of a module: when it is first needed, or earlier with `preload`. */
export class LazyModule<Code> {
  loaded: Code | undefined;
  private loading: Promise<Code> | undefined;

  constructor(private readonly load: () => Promise<Code>) {}

  preload = (): Promise<Code> => {
    this.loading ??= this.load().then(
      (code) => {
        this.loaded = code;
        return code;
      },
      (error) => {
        this.loading = undefined;
        throw error;
      },
    );
    return this.loading;
  };
}

/**
 * Returns the code, or undefined until it is loaded. React's `lazy` isn't used, because it shows
 * its fallback for at least 300 ms, even if the code loads at once.
 */
export function useLazyModule<Code>(source: LazyModule<Code>): Code | undefined {
  const [state, setState] = useState<{ code?: Code; error?: unknown }>(() => ({
    code: source.loaded,
  }));
  const isMissing = state.code === undefined;
  useEffect(() => {
    if (!isMissing) return;
    source.preload().then(
      (code) => startTransition(() => setState({ code })),
      (error) => setState({ error }),
    );
  }, [source, isMissing]);
  if (state.error) throw state.error;
  return state.code;
}

interface Waiting {
  /** Shown until the code is loaded. */
  waiting?: ReactNode;
}

interface LazyComponentProps<Props> {
  source: LazyModule<ComponentType<Props>>;
  inputs: Props & Waiting;
}

function LazyComponent<Props extends object>({ source, inputs }: LazyComponentProps<Props>) {
  const Component = useLazyModule(source);
  return Component ? <Component {...inputs} /> : inputs.waiting;
}

/** Returns a component whose code is loaded on its first render. */
export function lazyComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const source = new LazyModule(load);
  return (inputs: Props & Waiting): ReactNode => <LazyComponent source={source} inputs={inputs} />;
}
