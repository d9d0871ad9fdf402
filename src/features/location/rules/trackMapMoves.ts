import type { LatLong } from '@/constants/records/address';
import { isNear } from './points';

/** In metres. The map rounds coordinates, so smaller differences don't count as a move. */
const tolerance = 2;

/**
 * Keeps track of whether the guest or the app has moved the map. The map reports both in the same way, but only the
 * guest's moves choose a new location.
 */
export const trackMapMoves = (start?: LatLong) => {
  /** Where the map last stopped or, while the app is moving it, where it will stop. */
  let expectedPoint = start;
  let mover: 'app' | 'guest' | undefined;

  return {
    /** Call this before the app moves the map to a location. */
    startAppMove(point: LatLong) {
      expectedPoint = point;
      mover = 'app';
    },
    /** Call this when the guest starts to drag the map. */
    startGuestMove() {
      mover = 'guest';
    },
    /** Lets the app move the map again, even if the map hasn't reported the end of the guest's move yet. */
    allowAppMoves() {
      if (mover === 'guest') mover = undefined;
    },
    /**
     * Returns true if the app has to move the map to show the location. Always false while the guest is dragging the
     * map.
     */
    mustMoveTo: (point: LatLong) => mover !== 'guest' && !isNear(point, expectedPoint, tolerance),
    /** Call this when the map has stopped. Returns true if the guest has moved it to a new location. */
    onStop(point: LatLong) {
      const isExpected = isNear(point, expectedPoint, tolerance);
      // The map is reporting where it stopped before the app's move, which isn't over yet.
      if (!isExpected && mover === 'app') return false;
      expectedPoint = point;
      mover = undefined;
      return !isExpected;
    },
  };
};
