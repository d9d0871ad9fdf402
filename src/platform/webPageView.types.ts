export interface WebPageViewProps {
  address: string;
  /** URL-encoded form fields. If set, they are sent to the address as a POST request. */
  form?: string;
  /** For HDFC payments, phones read the gateway's response from the page and pass it to `onMessage`. */
  isHdfcPayment?: boolean;
  /** Called with messages that the page posts to the app. */
  onMessage: (text: string) => void;
  /** Called if the page's server responds with an error status. */
  onHttpError: () => void;
  /** Called if the page couldn't be loaded, or if the phone has stopped it to free memory. */
  onLoadError: () => void;
  /** Called with the new address whenever the guest reaches another page. */
  onAddress: (address: string) => void;
}
