import { delay } from 'es-toolkit/promise/delay';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const TIME_BETWEEN_LOOKS = 50;

/**
 * Waits for something that ends by itself, as requests do, however long that takes: whoever went on without it would
 * undo it. `next` begins right after the last look: of two that wait, the second finds the first under way.
 */
export const afterWaiting =
  <Result>(isComing: (state: RootState) => boolean, next: () => Promise<Result>): AppThunk<Promise<Result>> =>
  async (_, getState) => {
    while (isComing(getState())) await delay(TIME_BETWEEN_LOOKS);
    return next();
  };

/** Waits for something that ends by itself. */
export const waitWhile = (isComing: (state: RootState) => boolean) => afterWaiting(isComing, () => Promise.resolve());
