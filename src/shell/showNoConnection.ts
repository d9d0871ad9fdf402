import { showBanner } from './banner';
import { label } from './label';

/** Tells that the server could not be asked. Returns how to take it back, once it answers again. */
export const showNoConnection = () =>
  showBanner({
    title: label('alert_network_error', 'Connection Error'),
    description: label('alert_check_your_network_connection', 'Please check your network connection, try again'),
  });
