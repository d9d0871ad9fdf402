export interface UpdatePackage {
  /** In bytes. */
  packageSize: number;
  /** If true, returning guests are asked to install the update. Otherwise, they get it in the background. */
  isMandatory: boolean;
}

export interface UpdateProgress {
  receivedBytes: number;
  totalBytes: number;
}

/** "ignored" means that the update has crashed on this phone before. */
export type UpdateOutcome = 'downloaded' | 'upToDate' | 'ignored';

/** Updates the app's code without the app store. Only accepts code that was signed for this build. */
export interface Updates {
  /** Resolves to the newest update of a channel, or null if there is none. Rejects if the server is too slow. */
  check(channel: string): Promise<UpdatePackage | null>;
  /**
   * Downloads the newest update of the channel that was checked last. The update takes effect at the next launch.
   * Rejects if the update is broken or wrongly signed.
   */
  download(onProgress?: (progress: UpdateProgress) => void): Promise<UpdateOutcome>;
  /** Restarts the app with the downloaded update, as soon as restarts are allowed. */
  install(): void;
  /** Confirms that the running code works, so that the phone doesn't return to the previous code. */
  markReady(): void;
}
