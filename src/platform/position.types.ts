export type LocationPermission = 'granted' | 'denied' | 'undetermined';

export interface PositionFix {
  coords: { latitude: number; longitude: number; accuracy: number | null };
  /** Milliseconds since 1970. */
  timestamp: number;
}

export interface PositionOptions {
  /** False takes a position to about a hundred metres, which is faster. */
  isAccurate: boolean;
  /** Milliseconds until the search ends as failed. */
  timeLimit: number;
  /** A position that the phone already knows counts, if it is not older than this, in milliseconds. */
  maximumAge: number;
  /**
   * When the phone's location service is off, Android can offer to switch it on: "offer" needs a yes,
   * "offerAndTry" searches after a no as well, "never" does not ask.
   */
  switchOnDialog: 'offer' | 'offerAndTry' | 'never';
}

export interface Position {
  /** Reads the permission without asking the guest. */
  permission(): Promise<LocationPermission>;
  /** Asks the guest, if the phone still allows that. */
  requestPermission(): Promise<LocationPermission>;
  read(options: PositionOptions): Promise<PositionFix>;
  /** Like `read`, but the returned function gives the search up. One of the two callbacks is called, once. */
  watch(options: PositionOptions, onFix: (fix: PositionFix) => void, onError: (error: Error) => void): () => void;
}
