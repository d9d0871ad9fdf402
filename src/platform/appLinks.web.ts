import type { AppLinks } from './appLinks.types';
import { phone } from './browserPhone.web';
import { openUpiApp } from './upiApp.web';

export const appLinks: AppLinks = {
  launchUrl: () => phone.launchUrl,
  listen: (listener) => phone.listen('url', listener),
  canOpen: async (url) => URL.canParse(url),
  async open(url) {
    phone.openedUrls.push(url);
    if (/^upi:/.test(url)) {
      if (!phone.hasUpiApp) throw new Error('No app can open this link');
      return openUpiApp(url);
    }
    // Links for other apps, such as the dialler, are only recorded in `openedUrls`.
    if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
  },
  async openSettings() {
    phone.openedUrls.push('settings:');
  },
};
