import { delay } from 'es-toolkit/promise/delay';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const TIME_BETWEEN_LOOKS = 50;
/** As long as requests have. */
const LONGEST_WAIT = 60_000;

/**
 * Waits for something that is on its way anyway. `next` begins right after the last look: of two that wait, the second
 * finds the first under way.
 */
export const afterWaiting =
  <Result>(isComing: (state: RootState) => boolean, next: () => Promise<Result>): AppThunk<Promise<Result>> =>
  async (_, getState) => {
    const end = Date.now() + LONGEST_WAIT;
    while (isComing(getState()) && Date.now() < end) await delay(TIME_BETWEEN_LOOKS);
    return next();
  };

/** Waits for something that is on its way anyway. */
export const waitWhile = (isComing: (state: RootState) => boolean) => afterWaiting(isComing, () => Promise.resolve());
