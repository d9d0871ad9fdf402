import { appLinks } from '@/platform/appLinks';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';

interface Answers {
  onPressCancel?: () => void;
  /** Follows OK, also when the phone could not open its settings. */
  onSettingsOpened?: () => void;
}

/** Without a position the guest can allow it in the phone's settings. */
export const locationPermissionDenied = ({ onPressCancel, onSettingsOpened }: Answers = {}) =>
  showAppAlert({
    title: label('open_location_setting', 'location Setting'),
    message: label(
      'alert_message_open_settings_for_location_permission',
      'location permission not allowed, click here to enable location permission.',
    ),
    noOfButtons: 2,
    onPressCancel,
    onPressOk: () => {
      const opened = appLinks.openSettings().catch(() => undefined);
      void opened.then(onSettingsOpened);
    },
  });
