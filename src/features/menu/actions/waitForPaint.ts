import type { RootState } from '@/store/state';
import { type CategoryListOptions, selectMustBuildMenuView } from '../selectors/currentMenuView';

const ONE_FRAME = 16;

/** If the menu view has to be built, first gives the phone time to show the loading state. */
export const waitForPaint = async (state: RootState, options?: CategoryListOptions) => {
  if (selectMustBuildMenuView(state, options)) await new Promise((resolve) => setTimeout(resolve, ONE_FRAME));
};
