export interface Splash {
  /** Keeps the splash screen up until `hide`. Works only before anything has been drawn. */
  keep(): void;
  hide(look?: { isFading: boolean }): void;
}
