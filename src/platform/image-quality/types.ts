/**
 * Looks at a photo before it is sent. Takes the file's path and, as JSON, the limits of each quality;
 * gives JSON in which `Issue` says "Yes" or "No" to each fault.
 */
export type CheckImageQuality = (path: string, thresholds: string) => Promise<string>;

export interface Limits {
  Blur: { Low: number };
  Glare: { High: number };
  Brightness: { Low: number; High: number };
  Contrast: { Low: number; High: number };
}

/** Four bytes a point: red, green, blue and one that doesn't matter. */
export interface Pixels {
  width: number;
  height: number;
  data: ArrayLike<number>;
}
