import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { type Units, unitsOf } from '@/features/cart/rules/unitsOf';
import { selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { isOrdering } from '../selectors/isOrdering';

/** Returns false if moving to this outlet, or to this table there, would interrupt what the guest has begun. */
export type CanMoveTo = (outletId: ServerId | undefined, tableCode?: string) => boolean;

/**
 * For guests who use the app while it is still looking for their outlet. The returned check keeps a late response from
 * changing the outlet once they have sat down at a table, entered a bill amount or begun to order. Dishes in
 * `initialUnits` don't count. By default, these are the dishes that are in the cart now.
 */
export const watchUnfinishedOrder =
  (initialUnits?: Units): AppThunk<CanMoveTo> =>
  (_, getState) => {
    const unitsInCart = () => unitsOf(selectCartItems(getState()));
    const unitsBefore = initialUnits ?? unitsInCart();
    const hasAddedDish = () => Object.entries(unitsInCart()).some(([dish, count]) => count > (unitsBefore[dish] ?? 0));
    const hasTypedBill = () => Boolean(getState().applicationState.userEnteredBillValue);
    return (outletId, tableCode) => {
      const state = getState();
      const table = selectTableDetail(state);
      const isAtOtherTable = table !== null && table.code !== tableCode;
      // At the outlet where the guest already is, only a move to another table would interrupt them.
      if (isSameId(outletId, selectOutletId(state))) return tableCode === undefined || !isAtOtherTable;
      return !isAtOtherTable && !hasTypedBill() && !hasAddedDish() && !isOrdering(state);
    };
  };
