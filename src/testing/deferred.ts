/** A response that comes when the test wants it. */
export function createDeferred<Value>() {
  let settle: { resolve: (value: Value) => void; reject: (error: unknown) => void };
  const promise = new Promise<Value>((resolve, reject) => {
    settle = { resolve: resolve, reject: reject };
  });
  return { promise, ...settle! };
}
