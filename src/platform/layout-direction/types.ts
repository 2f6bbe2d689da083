export interface LayoutDirection {
  isRightToLeft(): boolean;
  /** Stores the direction. It takes effect at the next start. */
  set(rightToLeft: boolean): void;
  /** Applies the stored direction before anything is rendered. */
  restore(): void;
}
