import { toggleCutomizationModal } from '@/store/setters/modals';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import type { AppThunk } from '@/store/thunk';

/** How long to wait for the previous sheet to close, because phones can't show two at once. */
const TIME_TO_CLOSE = 200;

export const openNewCustomisation =
  (selectedItem: ItemToCustomise): AppThunk =>
  (dispatch) => {
    setTimeout(() => dispatch(toggleCutomizationModal({ isVisible: true, selectedItem })), TIME_TO_CLOSE);
  };
