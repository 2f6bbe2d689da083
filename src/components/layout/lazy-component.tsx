import { type ComponentType, type ReactNode, startTransition, useEffect, useState } from 'react';

/** Code that is loaded when it is first needed, or earlier by `preload`. */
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
 * The code; undefined until it is there. Not React's `lazy`: what that shows in the meantime, it shows
 * for 300 ms at the least, also when the code comes at once.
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
  /** Keeps the place until the code is there. */
  waiting?: ReactNode;
}

interface LateComponentProps<Props> {
  source: LazyModule<ComponentType<Props>>;
  inputs: Props & Waiting;
}

function LateComponent<Props extends object>({ source, inputs }: LateComponentProps<Props>) {
  const Component = useLazyModule(source);
  return Component ? <Component {...inputs} /> : inputs.waiting;
}

/** A component whose code is loaded when it is first rendered. */
export function lazyComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const source = new LazyModule(load);
  return (inputs: Props & Waiting): ReactNode => <LateComponent source={source} inputs={inputs} />;
}
