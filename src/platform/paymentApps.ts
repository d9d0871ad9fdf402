/** URL schemes of UPI payment apps. The build lists them, because phones would otherwise hide these apps from ours. */
export const paymentSchemes = ['upi', 'phonepe', 'gpay', 'tez', 'paytm', 'paytmmp', 'bhim', 'credpay', 'amazonpay'];

const paymentLinkPattern = new RegExp(`^(${paymentSchemes.join('|')}):`, 'i');

/** Turns a Chrome link like `intent://pay?pa=…#Intent;scheme=upi;…;end` into the app's own link, `upi://pay?pa=…`. */
const fromIntent = (address: string) => {
  const [, rest, scheme] = /^intent:([^#]*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(address) ?? [];
  return scheme ? `${scheme}:${rest}` : address;
};

/** Returns the link to open in a payment app, or `undefined` if the address doesn't belong to one. */
export const paymentAppLink = (address: string) => {
  const link = fromIntent(address);
  return paymentLinkPattern.test(link) ? link : undefined;
};

/** Whether a web view can load an address. Trying to load any other would replace the payment page with an error. */
export const isPageAddress = (address: string) => /^(https?|about|data|blob|javascript):/i.test(address);
