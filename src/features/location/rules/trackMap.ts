import type { LatLong } from '@/constants/records/address';
import { isNear } from './points';

/** In metres: the map rounds what it is told, and no finger is that exact. */
const tolerance = 2;

/**
 * Tells the guest's moves of a map from the app's own: the map comes to rest after both, and only a place that the guest
 * has moved to is their choice.
 */
export const trackMap = (start?: LatLong) => {
  let place = start;
  let mover: 'app' | 'guest' | undefined;

  return {
    /** The app moves the map to the point. */
    send(point: LatLong) {
      place = point;
      mover = 'app';
    },
    /** The guest takes hold of the map. */
    hold() {
      mover = 'guest';
    },
    /** They are busy with something else by now. */
    letGo() {
      if (mover === 'guest') mover = undefined;
    },
    /** Whether the app has to move the map for it to show the point. It pulls nothing out of the guest's hand. */
    isElsewhere: (point: LatLong) => mover !== 'guest' && !isNear(point, place, tolerance),
    /** The map has come to rest. Tells whether the guest has brought it there. */
    rest(point: LatLong) {
      const hasArrived = isNear(point, place, tolerance);
      // A rest on the way: the map stood there before the app's own move began.
      if (!hasArrived && mover === 'app') return false;
      place = point;
      mover = undefined;
      return !hasArrived;
    },
  };
};
