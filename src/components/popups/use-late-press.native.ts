/** The platform's own windows take a press until they have faded. */
export function useLatePress(): void {}
