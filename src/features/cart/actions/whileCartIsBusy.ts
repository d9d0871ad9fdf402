import { toggleCartUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

/** With these two keys, the whole cart shows a skeleton. With any other, a single control shows a spinner. */
export const isWholeCartKey = (key: string | null | undefined) => key === 'CREATING_CART' || key === 'VALIDATING_CART';

interface CartWork {
  key: string;
  /** If true, the guest can't press anything below the cart's header until the work is done. */
  isBlocking: boolean;
}

/** All work in progress, latest last. Only the latest shows a spinner. */
const running: CartWork[] = [];

const showLatest = () =>
  toggleCartUpdateModal({
    // The modal is invisible. It only blocks presses.
    isVisible: running.some(({ isBlocking }) => isBlocking),
    itemIdToUpdate: running.at(-1)?.key ?? null,
  });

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
