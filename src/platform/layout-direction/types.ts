export interface LayoutDirection {
  isRightToLeft(): boolean;
  /** Sets the direction, which is kept over starts and shows with the next one. */
  set(rightToLeft: boolean): void;
  /** Applies the kept direction before anything is rendered. */
  restore(): void;
}
