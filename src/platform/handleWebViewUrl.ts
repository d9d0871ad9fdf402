import { appLinks } from './appLinks';
import { isPageAddress, paymentAppLink } from './paymentApps';

/** Returns true if a web page inside the app may load the URL. Opens links to payment apps in those apps instead. */
export const handleWebViewUrl = (address: string) => {
  const link = paymentAppLink(address);
  if (link) appLinks.open(link).catch(() => {});
  return isPageAddress(address);
};
