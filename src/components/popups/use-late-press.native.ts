/** On phones the closing window still receives presses until it has faded out. */
export function useLatePress(): void {}
