import { showBanner } from './banner';
import { label } from './label';

/** Returns a function that removes the banner early. */
export const showNoConnection = () =>
  showBanner({
    title: label('alert_network_error', 'Connection Error'),
    description: label('alert_check_your_network_connection', 'Please check your network connection, try again'),
  });
