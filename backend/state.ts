/** Everything that the backend keeps between two requests. */
export interface DemoState {
  startedAt: number;
}

export function createDemoState(): DemoState {
  return { startedAt: Date.now() };
}
