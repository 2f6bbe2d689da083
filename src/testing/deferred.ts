/** Creates a promise that the test resolves or rejects, for example as a response. */
export function createDeferred<Value>() {
  let settle: { resolve: (value: Value) => void; reject: (error: unknown) => void };
  const promise = new Promise<Value>((resolve, reject) => {
    settle = { resolve: resolve, reject: reject };
  });
  return { promise, ...settle! };
}
