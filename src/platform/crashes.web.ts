import { withoutSecrets } from '@/constants/crashHygiene';
import type { Crashes } from './crashes.types';
import { tellStandIn } from './standInServer.web';

let hidingForms = 0;

const send = (message: string, tag?: string, extra?: unknown) =>
  void tellStandIn('crashes', withoutSecrets({ message, tag, extra, hasScreen: hidingForms === 0 }));

/** The stand-in server collects the reports, so that a test can read them. */
export const crashes: Crashes = {
  start() {
    window.addEventListener('error', ({ message }) => send(message));
    window.addEventListener('unhandledrejection', ({ reason }) => send(String(reason)));
  },
  capture: (tag, error, extra) => send(error.message, tag, extra),
  wrap: (Root) => Root,
  routingInstrumentation: { registerNavigationContainer() {} },
  hideScreen(isHidden) {
    hidingForms = Math.max(0, hidingForms + (isHidden ? 1 : -1));
  },
};
