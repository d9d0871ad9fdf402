import { isOnCartRoute } from '@/features/cart/selectors/isOnCartRoute';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { selectModals } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';

/**
 * Returns true if the guest is customising a dish, looking at their cart or paying. The outlet shouldn't change then,
 * because that would change what they are ordering.
 */
export const isOrdering = (state: RootState) =>
  selectModals(state).isShowCustomizationModal || isOnCartRoute() || isOnPaymentRoute();
