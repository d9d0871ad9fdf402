import { appLinks } from './appLinks';
import { isPageAddress, paymentAppLink } from './paymentApps';

/** Tells whether a page may go on to an address. Links of payment apps open there; no other app opens. */
export const openFromPage = (address: string) => {
  const link = paymentAppLink(address);
  if (link) appLinks.open(link).catch(() => {});
  return isPageAddress(address);
};
