import * as Location from 'expo-location';
import type { Position, PositionFix, PositionOptions } from './position.types';
import { positionSearch } from './positionSearch';
import { system } from './system';

const startWatch = async (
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
  const watching = watch(switchOnDialog !== 'never');
  return switchOnDialog === 'offerAndTry' ? watching.catch(() => watch(false)) : watching;
};

/**
 * In milliseconds. iPhones first report an old position, which must be ignored. Android has no limit, because there the
 * timestamp comes from the satellites, and the phone's clock may be wrong.
 */
const longestAge = system === 'ios' ? 15_000 : undefined;

export const position: Position = {
  async permission() {
    return `${(await Location.getForegroundPermissionsAsync()).status}`;
  },
  async requestPermission() {
    return `${(await Location.requestForegroundPermissionsAsync()).status}`;
  },
  ...positionSearch((options, onFix, onError) => {
    const watching = startWatch(options, onFix, (reason) => onError(new Error(reason)));
    watching.catch(onError);
    return () => void watching.then((subscription) => subscription?.remove()).catch(() => {});
  }, longestAge),
};
