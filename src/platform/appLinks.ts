import * as Linking from 'expo-linking';
import type { AppLinks } from './appLinks.types';

/** The phone keeps the last link over restarts of the app's code, so it is taken away once it is known here. */
const takeLink = () => {
  const url = Linking.getLinkingURL();
  Linking.clearInitialURL();
  return url;
};
let launchUrl: string | null = null;

export const appLinks: AppLinks = {
  launchUrl() {
    // While there is none it is asked again: on Android a message starts the code long before a link opens its window.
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
    // Telephone numbers are written with blanks, which some phones refuse.
    await Linking.openURL(url.replaceAll(' ', '%20'));
  },
  openSettings: () => Linking.openSettings(),
};
