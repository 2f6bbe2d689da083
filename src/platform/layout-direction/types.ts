export interface LayoutDirection {
  isRightToLeft(): boolean;
  /** Kept over starts; shows with the next one. */
  set(rightToLeft: boolean): void;
  /** Applies the kept direction before anything is drawn. */
  restore(): void;
}
