import { withoutSecrets } from '@/constants/withoutSecrets';
import type { Crashes } from './crashes.types';
import { sendToStandIn } from './standInServer.web';

/** How many open forms contain secrets. */
let secretForms = 0;

const send = (message: string, tag?: string, extra?: unknown) =>
  void sendToStandIn('crashes', withoutSecrets({ message, tag, extra, hasScreen: secretForms === 0 }));

/** Sends reports to the stand-in server, where tests can read them. */
export const crashes: Crashes = {
  start() {
    window.addEventListener('error', ({ message }) => send(message));
    window.addEventListener('unhandledrejection', ({ reason }) => send(String(reason)));
  },
  capture: (tag, error, extra) => send(error.message, tag, extra),
  wrap: (Root) => Root,
  routingInstrumentation: { registerNavigationContainer() {} },
  excludeScreen(isExcluded) {
    secretForms += isExcluded ? 1 : -1;
  },
};
