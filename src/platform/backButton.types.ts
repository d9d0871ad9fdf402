export interface BackButton {
  /**
   * Hears the system's back button until the returned function is called. The newest listener comes first;
   * one that returns true keeps the others, and the usual way back, from happening.
   */
  listen(listener: () => boolean): () => void;
  /** The usual way back. Only the browser needs to be told: on phones the navigation hears the button by itself. */
  setUsualWay(goBack: () => void): void;
}
