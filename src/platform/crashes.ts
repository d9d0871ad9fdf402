import * as Sentry from '@sentry/react-native';
import { withoutSecrets } from '@/constants/withoutSecrets';
import type { Crashes } from './crashes.types';

const routingInstrumentation = Sentry.reactNavigationIntegration();
/** How many open forms contain secrets. */
let secretForms = 0;

export const crashes: Crashes = {
  start(settings) {
    Sentry.init({
      ...settings,
      enabled: settings.dsn !== '',
      integrations: [routingInstrumentation],
      sendDefaultPii: false,
      // `beforeScreenshot` doesn't apply to native crashes, but Sentry masks the text in their screenshots by default.
      attachScreenshot: true,
      attachViewHierarchy: true,
      beforeScreenshot: () => secretForms === 0,
      beforeSend(event, hint) {
        if (secretForms > 0) hint.attachments = [];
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
  excludeScreen(isExcluded) {
    secretForms += isExcluded ? 1 : -1;
  },
};
