import { newestRun } from '@/api/newestRun';
import { watchPage } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';
import { onPressDisableQuantityView } from './onPressDisableQuantityView';
import { recheckIsOpen } from './recheckIsOpen';

const startPress = newestRun();

/**
 * Handles a press on a dish while the outlet or the ordering mode seems to be closed. Calls `proceed` if guests can
 * order after all, and otherwise shows what is closed. Does neither if the guest has left the page. Pressing again
 * while waiting doesn't show a second alert.
 */
export const onPressWhileClosed =
  (proceed?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startPress();
    const isHere = watchPage();
    const isOpen = await dispatch(recheckIsOpen());
    if (!isHere()) return;
    if (isOpen) proceed?.();
    else if (isNewest()) dispatch(onPressDisableQuantityView());
  };
