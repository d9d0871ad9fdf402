interface Size {
  width: number;
  height: number;
}

export interface Screen {
  /** The app's part of the screen. */
  readonly window: Size;
  /** The whole screen, including the system's bars. */
  readonly full: Size;
}
