export interface UpdatePackage {
  /** Bytes. */
  packageSize: number;
  /** The guest can't go on without it. */
  isMandatory: boolean;
}

export interface UpdateProgress {
  receivedBytes: number;
  totalBytes: number;
}

/** "ignored": this phone ran the update before, and went back because it crashed. */
export type UpdateOutcome = 'downloaded' | 'upToDate' | 'ignored';

/** New code for the installed app, without the store. Only code that was signed for this build is accepted. */
export interface Updates {
  /** Asks for the newest update of a channel. Fails when the server does not answer in time. */
  check(channel: string): Promise<UpdatePackage | null>;
  /** Gets the newest update; the next start of the app runs it. Fails when it is broken or wrongly signed. */
  download(onProgress?: (progress: UpdateProgress) => void): Promise<UpdateOutcome>;
  /** Runs the downloaded update now, as soon as restarts are allowed. */
  install(): void;
  /** Tells that the running code works, so that the phone does not go back to the one before. */
  markReady(): void;
}
