import * as Linking from 'expo-linking';
import type { AppLinks } from './appLinks.types';

/** Clears the link after reading it, because the phone would return it again after a restart of the app's code. */
const takeLink = () => {
  const url = Linking.getLinkingURL();
  Linking.clearInitialURL();
  return url;
};
let launchUrl: string | null = null;

export const appLinks: AppLinks = {
  launchUrl() {
    // Check again if there was no link yet. On Android, a push message may start the code long before a link opens the
    // app.
    launchUrl ??= takeLink();
    return launchUrl;
  },
  listen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      takeLink();
      listener(url);
    });
    return () => subscription.remove();
  },
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    // Phone numbers may contain spaces, which some phones reject.
    await Linking.openURL(url.replaceAll(' ', '%20'));
  },
  openSettings: () => Linking.openSettings(),
};
