import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { selectModals } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';

/** The guest is choosing a dish, in their cart or paying: another outlet or ordering mode would change what they see. */
export const isOrdering = (state: RootState) =>
  selectModals(state).isShowCustomizationModal || isOnCartRoute() || isOnPaymentRoute();
