/** What the links of apps that pay by UPI begin with. Both systems want to know these names when the app is built. */
export const paymentSchemes = ['upi', 'phonepe', 'gpay', 'tez', 'paytm', 'paytmmp', 'bhim', 'credpay', 'amazonpay'];

const belongsToApp = new RegExp(`^(${paymentSchemes.join('|')}):`, 'i');

/** Chrome's way to write the link of an Android app: `intent://pay?pa=…#Intent;scheme=upi;…;end`. */
const fromIntent = (address: string) => {
  const [, rest, scheme] = /^intent:([^#]*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(address) ?? [];
  return scheme ? `${scheme}:${rest}` : address;
};

/** The link for the phone, if a payment app is in charge of this address of a page. */
export const paymentAppLink = (address: string) => {
  const link = fromIntent(address);
  return belongsToApp.test(link) ? link : undefined;
};

/** Pages can't show anything else. An address of no page that is tried all the same would end the payment. */
export const isPageAddress = (address: string) => /^(https?|about|data|blob|javascript):/i.test(address);
