/**
 * Checks a photo before it is sent. Takes the file's path and, as JSON, the limits for each
 * criterion. Returns JSON whose `Issue` has "Yes" or "No" for each problem.
 */
export type CheckImageQuality = (path: string, thresholds: string) => Promise<string>;

export interface Limits {
  Blur: { Low: number };
  Glare: { High: number };
  Brightness: { Low: number; High: number };
  Contrast: { Low: number; High: number };
}

/** Four bytes per pixel: red, green, blue and one that is ignored. */
export interface Pixels {
  width: number;
  height: number;
  data: ArrayLike<number>;
}
