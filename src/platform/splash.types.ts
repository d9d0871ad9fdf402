export interface Splash {
  /** Keeps the splash screen visible until `hide` is called. Must be called before the app draws anything. */
  keep(): void;
  hide(look?: { isFading: boolean }): void;
}
