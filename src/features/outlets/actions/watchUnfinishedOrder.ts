import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import { type Units, unitsOf } from '@/features/cart/rules/unitsOf';
import { selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { isOrdering } from '../selectors/isOrdering';

/** Tells whether the guest would lose by a move what they have begun: to an outlet, and to a table there. */
export type WouldLoseOrder = (outletId: ServerId | undefined, tableCode?: string) => boolean;

/**
 * For guests who go on while the app still finds out where they belong. An answer that comes after they have sat down at
 * a table, typed a bill or begun to order moves them to no other outlet. Dishes count beyond those given, which are in
 * the cart by now if not told otherwise.
 */
export const watchUnfinishedOrder =
  (known?: Units): AppThunk<WouldLoseOrder> =>
  (_, getState) => {
    const units = () => unitsOf(selectCartItems(getState()));
    const before = known ?? units();
    const hasAdded = () => Object.entries(units()).some(([thing, count]) => count > (before[thing] ?? 0));
    const hasTypedBill = () => Boolean(getState().applicationState.userEnteredBillValue);
    return (outletId, tableCode) => {
      const state = getState();
      const table = selectTableDetail(state);
      const hasOtherTable = table !== null && table.code !== tableCode;
      if (isSameId(outletId, selectOutletId(state))) return hasOtherTable && tableCode !== undefined;
      return hasOtherTable || hasTypedBill() || hasAdded() || isOrdering(state);
    };
  };
