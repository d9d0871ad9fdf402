import { delay } from 'es-toolkit/promise/delay';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const TIME_BETWEEN_LOOKS = 50;

/** Waits for something that ends by itself, as requests do, however long that takes: whoever went on would undo it. */
export const waitWhile =
  (isComing: (state: RootState) => boolean): AppThunk<Promise<void>> =>
  async (_, getState) => {
    while (isComing(getState())) await delay(TIME_BETWEEN_LOOKS);
  };
