import { isOnCartRoute } from '@/features/cart/rules/isOnCartRoute';
import { unitsOf } from '@/features/cart/rules/unitsOf';
import { isOnPaymentRoute } from '@/shell/isOnPaymentRoute';
import { selectCartItems } from '@/store/slices/cartState';
import { selectModals } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';

/**
 * For guests who go on while the app still finds out where they belong. Returns how to ask whether they have begun to
 * order by then: an answer that comes after it moves nobody to another outlet.
 */
export const watchForOrder = (): AppThunk<() => boolean> => (_, getState) => {
  const units = () => unitsOf(selectCartItems(getState()));
  const before = units();
  const hasAdded = () => Object.entries(units()).some(([thing, count]) => count > (before[thing] ?? 0));
  const isChoosing = () => selectModals(getState()).isShowCustomizationModal;
  return () => hasAdded() || isChoosing() || isOnCartRoute() || isOnPaymentRoute();
};
