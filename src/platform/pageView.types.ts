export interface PageViewProps {
  address: string;
  /** The encoded fields of a form: posts them to the address instead of only loading it. */
  form?: string;
  /** For pages that lead through many others. They are also asked for the answer that the gateway has left in them. */
  isRoaming?: boolean;
  /** What the page says to the app. */
  onMessage: (text: string) => void;
  /** The page's server answered with an error. */
  onHttpError: () => void;
  /** The page could not be reached, or the phone has given it up. */
  onLoadError: () => void;
  /** Where the page has gone. */
  onAddress: (address: string) => void;
}
