import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { askGuest } from './askGuest.web';
import { phone } from './browserPhone.web';
import type { LocationPermission, Position } from './position.types';
import { positionSearch } from './positionSearch';

/** The browser asks and answers by itself, unless a test or the start page has set one of the two. */
const isBrowserInCharge = () => phone.locationPermission === 'browser' && phone.position === 'browser';

const permission = async (): Promise<LocationPermission> => {
  if (!isBrowserInCharge()) return phone.locationPermission === 'browser' ? 'undetermined' : phone.locationPermission;
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'undetermined' : state;
};

/** A browser asks its question when the position is read. */
const letBrowserAsk = () =>
  new Promise<void>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(),
      () => resolve(),
    ),
  );

export const position: Position = {
  permission,
  async requestPermission() {
    const known = await permission();
    if (known !== 'undetermined') return known;
    if (isBrowserInCharge()) {
      await letBrowserAsk();
      return permission();
    }
    const isAllowed = await askGuest(phone.locationPrompt, `Allow ${APP_DISPLAY_NAME} to use your location?`);
    phone.set({ locationPermission: isAllowed ? 'granted' : 'denied' });
    return isAllowed ? 'granted' : 'denied';
  },
  ...positionSearch(({ isAccurate, maximumAge }, onFix, onError) => {
    const isAllowed = isBrowserInCharge() || phone.locationPermission === 'granted';
    const place = isAllowed ? phone.position : 'refused';
    if (place === 'none') return () => {};
    if (place === 'browser') {
      const fail = ({ message }: GeolocationPositionError) => onError(new Error(message));
      const id = navigator.geolocation.watchPosition(onFix, fail, { enableHighAccuracy: isAccurate, maximumAge });
      return () => navigator.geolocation.clearWatch(id);
    }
    const answer = () => {
      if (place === 'refused') return onError(new Error('The phone tells no position'));
      const { latitude, longitude } = place;
      onFix({ coords: { latitude, longitude, accuracy: 10 }, timestamp: Date.now() });
    };
    const timer = setTimeout(answer, place === 'refused' ? 0 : place.delay);
    return () => clearTimeout(timer);
  }),
};
