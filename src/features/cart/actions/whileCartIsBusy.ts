import { toggleCartUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

interface CartWork {
  /** Identifies the control that shows a spinner, or the whole cart, which shows a skeleton. */
  key: string;
  /** If true, the guest can't press anything below the cart's header until the work is done. */
  isBlocking: boolean;
}

/** All work in progress, latest last. Only the latest shows a spinner. */
const running: CartWork[] = [];

const showLatest = () => {
  const isVisible = running.some(({ isBlocking }) => isBlocking);
  return toggleCartUpdateModal({ isVisible, itemIdToUpdate: running.at(-1)?.key ?? null });
};

/**
 * Marks the cart as busy until `work` has succeeded or failed. If several calls overlap, the cart stays busy until all
 * of them are done.
 */
export const whileCartIsBusy =
  <Result>(key: string, work: () => Promise<Result>, { isBlocking = true } = {}): AppThunk<Promise<Result>> =>
  async (dispatch) => {
    const own = { key, isBlocking };
    running.push(own);
    dispatch(showLatest());
    try {
      return await work();
    } finally {
      running.splice(running.indexOf(own), 1);
      dispatch(showLatest());
    }
  };
