import { type RefObject, useEffect, useRef } from 'react';

/** Lets delayed work check whether its component is still mounted. */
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
