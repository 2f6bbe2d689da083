/** An answer that comes when the test wants it. */
export function createAnswer<Value>() {
  let settle: { give: (value: Value) => void; fail: (error: unknown) => void };
  const promise = new Promise<Value>((resolve, reject) => {
    settle = { give: resolve, fail: reject };
  });
  return { promise, ...settle! };
}
