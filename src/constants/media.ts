/** Scaling modes for a video or an image in its container. */
export const ResizeModes = {
  contain: { index: 0, type: 'contain', label: 'Contain' },
  cover: { index: 1, type: 'cover', label: 'Cover' },
  stretch: { index: 2, type: 'stretch', label: 'Stretch' },
} as const;

export type ResizeMode = (typeof ResizeModes)[keyof typeof ResizeModes];

export const ResizeModesList: readonly ResizeMode[] = Object.values(ResizeModes);
