import { type RefObject, useEffect, useRef } from 'react';

/** Tells late work whether its component still shows. */
export function useIsMountedRef(): Readonly<RefObject<boolean>> {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}
