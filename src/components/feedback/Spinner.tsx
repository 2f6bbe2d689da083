import type { ComponentProps } from 'react';
import { Loader } from './Loader';

/** A loader that is rendered in place. */
export function Spinner({ loading = true, ...props }: ComponentProps<typeof Loader>) {
  return <Loader {...props} loading={loading} withModal={false} type={Loader.Types.COMPACT} />;
}
