import { createSelector } from '@reduxjs/toolkit';
import { omit } from 'es-toolkit/object/omit';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import type { CartSnapshot } from '@/constants/records/cart';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectModeToOrderIn, selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems, selectChargesAndAmount } from '@/store/slices/cartState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import { selectBusyKey, selectModals } from '@/store/slices/uiModalsState';
import { selectIsClubMember, selectUserData } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { unitsOf } from '../rules/unitsOf';
import { mustAskWhichTable } from './mustAskWhichTable';

const selectTable = (state: RootState) => {
  if (!isTableService(selectModeToOrderIn(state)?.restaurantOrderingMode)) return undefined;
  // Use the previous table until the guest has confirmed that they are moving.
  const table = mustAskWhichTable(state) ? state.applicationState.previouslyScannedTable : selectTableDetail(state);
  return { id: table?.id ? String(table.id) : null, sessionId: table?.current_session?.id ?? null };
};

/**
 * Memoised, because the cart screen needs it after every change to the store, and counting the units of a large cart
 * takes a long time.
 */
const selectUnits = createSelector([selectCartItems], unitsOf);

/** The cart on the phone, with everything that the server needs to price it. */
export const cartSnapshotOf = (state: RootState): CartSnapshot => ({
  cartId: selectCartId(state),
  units: selectUnits(state),
  outletId: selectOutletId(state),
  modeId: selectModeToOrderIn(state)?.orderingModeId,
  table: selectTable(state),
  addressId: state.cartState.isInvalidDeliveryAddress ? null : selectDeliveryAddress(state)?.customer_address_id,
  usesCashback: state.cartState.useRewardsPointsForCart,
  guestId: selectUserData(state)?.id,
  isMember: selectIsClubMember(state),
  note: state.cartState.specialInstructions,
});

/** Carts that only differ in their note cost the same. */
export const isSameCartExceptNote = (one: CartSnapshot | null, other: CartSnapshot) =>
  one !== null && isEqual(omit(one, ['note']), omit(other, ['note']));

/** True if the server's cart differs from the phone's, or if the last request to update it failed. */
export const selectIsCartOutOfSync = (state: RootState) =>
  state.cartState.isCartError || !isEqual(state.cartState.pricedCart, cartSnapshotOf(state));

/**
 * True while the cart is being sent or is about to be. Also true while the takeaway notice is open, because its buttons
 * send the cart.
 */
export const selectIsCartSyncing = (state: RootState) =>
  Boolean(selectBusyKey(state)) ||
  state.cartState.isLoadingCart ||
  state.cartState.isCreatingCart ||
  selectModals(state).isVisibleTakeAwayInfoModal;

/** Whether the latest charges from the server are for the cart as it is now. */
const chargesStatusOf = (state: RootState) => {
  if (isSameCartExceptNote(state.cartState.pricedCart, cartSnapshotOf(state))) return 'current';
  // The guest has to press "Try again".
  if (state.cartState.isCartError) return 'failed';
  return selectIsCartSyncing(state) ? 'updating' : 'outdated';
};

/** True if there are charges to show. While the server recalculates them, the old ones stay. */
export const selectIsCartPriced = (state: RootState) =>
  selectChargesAndAmount(state).netTotal !== undefined && ['current', 'updating'].includes(chargesStatusOf(state));

/** True if the charges are outdated and nothing is sending the cart yet. */
export const selectNeedsCartSync = (state: RootState) => chargesStatusOf(state) === 'outdated';
