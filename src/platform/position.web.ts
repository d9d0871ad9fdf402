import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { askGuest } from './askGuest.web';
import { phone } from './browserPhone.web';
import type { LocationPermission, Position } from './position.types';
import { positionSearch, type Search } from './positionSearch';

/** False if a test or the start page has set the permission or the position. */
const usesRealPosition = () => phone.locationPermission === 'browser' && phone.position === 'browser';

const permission = async (): Promise<LocationPermission> => {
  if (!usesRealPosition()) return phone.locationPermission === 'browser' ? 'undetermined' : phone.locationPermission;
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
};

/** Browsers only ask for permission when the position is read. */
const letBrowserAsk = () =>
  new Promise<void>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(),
      () => resolve(),
    ),
  );

const watchBrowser: Search = ({ isAccurate, maximumAge }, onFix, onError) => {
  const fail = ({ message }: GeolocationPositionError) => onError(new Error(message));
  const id = navigator.geolocation.watchPosition(onFix, fail, { enableHighAccuracy: isAccurate, maximumAge });
  return () => navigator.geolocation.clearWatch(id);
};

const search: Search = (options, onFix, onError) => {
  const isAllowed = usesRealPosition() || phone.locationPermission === 'granted';
  const phonePosition = isAllowed ? phone.position : 'refused';
  if (phonePosition === 'none') return () => {};
  if (phonePosition === 'browser') return watchBrowser(options, onFix, onError);

  const respond = () => {
    if (phonePosition === 'refused') return onError(new Error('The phone has no position'));
    const { latitude, longitude } = phonePosition;
    onFix({ coords: { latitude, longitude, accuracy: 10 }, timestamp: Date.now() });
  };
  const timer = setTimeout(respond, phonePosition === 'refused' ? 0 : phonePosition.delay);
  return () => clearTimeout(timer);
};

const { read, watch } = positionSearch(search);

export const position: Position = {
  permission,
  async requestPermission() {
    const known = await permission();
    if (known !== 'undetermined') return known;
    if (usesRealPosition()) {
      await letBrowserAsk();
      return permission();
    }
    const isAllowed = await askGuest(phone.locationPrompt, `Allow ${APP_DISPLAY_NAME} to use your location?`);
    phone.set({ locationPermission: isAllowed ? 'granted' : 'denied' });
    return isAllowed ? 'granted' : 'denied';
  },
  read,
  watch,
};
