export interface BackButton {
  /**
   * Calls `listener` when the guest presses the system's back button, until the returned function is called. The newest
   * listener is called first. If it returns true, neither the others nor the default action are called.
   */
  listen(listener: () => boolean): () => void;
  /** Sets what happens if no listener returns true. Does nothing on phones, where the navigation handles the button. */
  setDefaultAction(goBack: () => void): void;
}
