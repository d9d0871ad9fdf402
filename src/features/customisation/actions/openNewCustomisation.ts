import { toggleCutomizationModal } from '@/store/setters/modals';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import type { AppThunk } from '@/store/thunk';

/** The sheet before it has to be gone: phones don't show two at once. */
const TIME_TO_CLOSE = 200;

export const openNewCustomisation =
  (selectedItem: ItemToCustomise): AppThunk =>
  (dispatch) => {
    setTimeout(() => dispatch(toggleCutomizationModal({ isVisible: true, selectedItem })), TIME_TO_CLOSE);
  };
