export type LocationPermission = 'granted' | 'denied' | 'undetermined';

export interface PositionFix {
  coords: { latitude: number; longitude: number; accuracy: number | null };
  /** Milliseconds since 1970. */
  timestamp: number;
}

export interface PositionOptions {
  /** If false, the search is faster, but the position is only accurate to about a hundred metres. */
  isAccurate: boolean;
  /** The search fails after this many milliseconds. Time that the guest spends in another app doesn't count. */
  timeLimit: number;
  /** In milliseconds. If the phone already has a position that isn't older than this, there is no new search. */
  maximumAge: number;
  /**
   * Whether Android offers to switch on the phone's location service if it is off. If the guest declines, "offer"
   * makes the search fail, and "offerAndTry" lets it continue.
   */
  switchOnDialog: 'offer' | 'offerAndTry' | 'never';
}

export interface Position {
  /** Reads the permission without asking the guest. */
  permission(): Promise<LocationPermission>;
  /** Asks the guest, if the phone still allows that. */
  requestPermission(): Promise<LocationPermission>;
  read(options: PositionOptions): Promise<PositionFix>;
  /** Like `read`, but returns a function that cancels the search. Unless cancelled, calls one of the callbacks once. */
  watch(options: PositionOptions, onFix: (fix: PositionFix) => void, onError: (error: Error) => void): () => void;
}
