import type { ComponentProps } from 'react';
import { Loader } from './Loader';

/** Turns in the place of what is being loaded. */
export function Spinner({ loading = true, ...look }: ComponentProps<typeof Loader>) {
  return <Loader {...look} loading={loading} withModal={false} type={Loader.Types.COMPACT} />;
}
