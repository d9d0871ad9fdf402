import { label } from './label';
import { showToast } from './toast';

/** Returns a function that removes the toast early. */
export const showNoConnection = () =>
  showToast({
    title: label('alert_network_error', 'Connection Error'),
    description: label('alert_check_your_network_connection', 'Please check your network connection, try again'),
  });
