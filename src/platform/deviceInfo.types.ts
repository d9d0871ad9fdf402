export interface DeviceInfo {
  /** Is the same at every launch. */
  uniqueId(): Promise<string>;
  /** The version as shown in the stores, such as "2.3.9". */
  readonly appVersion: string;
  readonly systemVersion: string;
  /** ISO code of the country in the phone's settings, such as "IN". `null` if none is set. */
  readonly region: string | null;
}
