import { toggleCartUpdateModal } from '@/store/setters/modals';
import type { AppThunk } from '@/store/thunk';

interface CartWork {
  /** Names the control that shows a spinner. */
  key: string;
  /** The guest can't touch anything meanwhile. */
  isBlocking: boolean;
}

/** All work that goes on, the latest last. The screen has room for one spinner. */
const running: CartWork[] = [];

const showLatest = () => {
  const isVisible = running.some(({ isBlocking }) => isBlocking);
  return toggleCartUpdateModal({ isVisible, itemIdToUpdate: running.at(-1)?.key ?? null });
};

/**
 * Keeps the cart and its payment busy while `work` goes on, however it ends. Nobody else sets the key. What is still going
 * on when the latest work ends keeps them busy, and so does an alert about the cart until it is answered.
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
