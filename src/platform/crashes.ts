import * as Sentry from '@sentry/react-native';
import { withoutSecrets } from '@/constants/crashHygiene';
import type { Crashes } from './crashes.types';

const routingInstrumentation = Sentry.reactNavigationIntegration();
/** How many forms with secrets are open. */
let hidingForms = 0;

export const crashes: Crashes = {
  start(settings) {
    Sentry.init({
      ...settings,
      enabled: settings.dsn !== '',
      integrations: [routingInstrumentation],
      sendDefaultPii: false,
      // Pictures that the phone itself takes of a crash have their texts blanked, which is the reporter's default.
      attachScreenshot: true,
      attachViewHierarchy: true,
      beforeScreenshot: () => hidingForms === 0,
      beforeSend(event, hint) {
        if (hidingForms > 0) hint.attachments = [];
        return withoutSecrets(event);
      },
      beforeBreadcrumb: (breadcrumb) => withoutSecrets(breadcrumb),
      beforeSendTransaction: (event) => withoutSecrets(event),
    });
  },
  capture(tag, error, extra) {
    Sentry.captureException(error, { extra: { [tag]: extra ?? error.message } });
  },
  wrap: (Root) => Sentry.wrap(Root),
  routingInstrumentation,
  hideScreen(isHidden) {
    hidingForms = Math.max(0, hidingForms + (isHidden ? 1 : -1));
  },
};
