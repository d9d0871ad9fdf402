import * as Location from 'expo-location';
import type { Position, PositionFix, PositionOptions } from './position.types';
import { positionSearch, type Search } from './positionSearch';
import { system } from './system';

/** Resolves to the subscription, or to `undefined` if the phone already had a recent position. */
const subscribe = async (
  { isAccurate, maximumAge, switchOnDialog }: PositionOptions,
  onFix: (fix: PositionFix) => void,
  onError: (reason: string) => void,
) => {
  const recent = await Location.getLastKnownPositionAsync({ maxAge: maximumAge }).catch(() => null);
  if (recent) {
    onFix(recent);
    return undefined;
  }
  const options = { accuracy: isAccurate ? Location.Accuracy.High : Location.Accuracy.Balanced, timeInterval: 2000 };
  const watch = (mayShowUserSettingsDialog: boolean) =>
    Location.watchPositionAsync({ ...options, mayShowUserSettingsDialog }, onFix, onError);
  if (switchOnDialog === 'offerAndTry') return watch(true).catch(() => watch(false));
  return watch(switchOnDialog === 'offer');
};

/**
 * In milliseconds. iPhones first report an old position, which must be ignored. Android has no limit, because there the
 * timestamp comes from the satellites, and the phone's clock may be wrong.
 */
const staleAfter = system === 'ios' ? 15_000 : undefined;

const search: Search = (options, onFix, onError) => {
  const subscribed = subscribe(options, onFix, (reason) => onError(new Error(reason)));
  subscribed.catch(onError);
  return () => void subscribed.then((subscription) => subscription?.remove()).catch(() => {});
};

const { read, watch } = positionSearch(search, staleAfter);

export const position: Position = {
  // The template literals turn the library's enum into plain strings.
  async permission() {
    return `${(await Location.getForegroundPermissionsAsync()).status}`;
  },
  async requestPermission() {
    return `${(await Location.requestForegroundPermissionsAsync()).status}`;
  },
  read,
  watch,
};
