export interface DeviceInfo {
  /** The same text at every start of this installation. */
  uniqueId(): Promise<string>;
  /** The installed version as the stores name it, such as "2.3.9". */
  readonly appVersion: string;
  readonly systemVersion: string;
  /** ISO code of the country in the phone's settings, such as "IN"; none when the phone has no country. */
  readonly region: string | null;
}
