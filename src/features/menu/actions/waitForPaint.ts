import type { RootState } from '@/store/state';
import { type CategoryListOptions, selectIsMenuViewDue } from '../selectors/currentMenuView';

const ONE_FRAME = 16;

/** Lets the phone draw that something is loading before the menu is worked out, if it has to be. */
export const waitForPaint = async (state: RootState, options?: CategoryListOptions) => {
  if (selectIsMenuViewDue(state, options)) await new Promise((resolve) => setTimeout(resolve, ONE_FRAME));
};
