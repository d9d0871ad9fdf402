import { toggleCartUpdateModal } from '@/store/setters/modals';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';

/** The keys of all work that goes on, the latest last. The screen has room for one. */
const running: string[] = [];

/**
 * Blocks the cart and its payment while `work` goes on, however it ends. What else is still going on keeps them
 * blocked, and a key that somebody else has put there stays theirs.
 */
export const whileCartIsBusy =
  <Result>(key: string, work: () => Promise<Result>): AppThunk<Promise<Result>> =>
  async (dispatch, getState) => {
    running.push(key);
    dispatch(toggleCartUpdateModal({ isVisible: true, itemIdToUpdate: key }));
    try {
      return await work();
    } finally {
      running.splice(running.lastIndexOf(key), 1);
      const next = running.at(-1) ?? null;
      if (selectBusyKey(getState()) === key) {
        dispatch(toggleCartUpdateModal({ isVisible: next !== null, itemIdToUpdate: next }));
      }
    }
  };
