import { delay } from 'es-toolkit/promise/delay';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const POLL_INTERVAL = 50;

/**
 * Waits until `isPending` returns false. There is no timeout, so use it only for things that always end, like requests.
 */
export const waitWhile =
  (isPending: (state: RootState) => boolean): AppThunk<Promise<void>> =>
  async (_, getState) => {
    while (isPending(getState())) await delay(POLL_INTERVAL);
  };
