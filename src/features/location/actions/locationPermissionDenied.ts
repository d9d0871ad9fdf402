import { appLinks } from '@/platform/appLinks';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';

interface Answers {
  onPressCancel?: () => void;
  /** Called after the guest has pressed OK, even if the phone couldn't open its settings. */
  onSettingsOpened?: () => void;
}

/** Offers to open the phone's settings, where the guest can allow access to their location. */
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
