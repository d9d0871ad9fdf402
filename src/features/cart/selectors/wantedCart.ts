import { createSelector } from '@reduxjs/toolkit';
import { omit } from 'es-toolkit/object/omit';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import { FINE_DINE, QSR } from '@/constants/appConstants';
import type { WantedCart } from '@/constants/records/cart';
import { selectModeToOrderIn, selectOutletId, selectTableDetail } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems, selectChargesAndAmount } from '@/store/slices/cartState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import { selectBusyKey, selectModals } from '@/store/slices/uiModalsState';
import { selectIsClubMember, selectUserData } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { unitsOf } from '../rules/unitsOf';
import { isTableInQuestion } from './isTableInQuestion';

const selectTable = (state: RootState) => {
  const kind = selectModeToOrderIn(state)?.restaurantOrderingMode;
  if (kind !== FINE_DINE && kind !== QSR) return undefined;
  // Until the guest has said that they move to another one, their table is the one before.
  const table = isTableInQuestion(state) ? state.applicationState.previouslyScannedTable : selectTableDetail(state);
  return { id: table?.id ? String(table.id) : null, sessionId: table?.current_session?.id ?? null };
};

/** The cart screen asks after every change of the store, and large carts take long to count. */
const selectUnits = createSelector([selectCartItems], unitsOf);

/** The cart as it is on the phone. Only this one counts: the server has to follow. */
export const wantedCart = (state: RootState): WantedCart => ({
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

/** Whether one bill is right for both. */
export const costTheSame = (one: WantedCart | null, other: WantedCart) =>
  one !== null && isEqual(omit(one, ['note']), omit(other, ['note']));

const selectIsBillRight = (state: RootState) => costTheSame(state.cartState.knownCart, wantedCart(state));

/** The server has another cart than the phone, or may have. */
export const selectIsCartOutOfSync = (state: RootState) =>
  state.cartState.isCartError || !isEqual(state.cartState.knownCart, wantedCart(state));

/** Somebody brings the server in line, or is about to: the notice about takeaway does so once the guest has read it. */
export const selectIsCartSyncing = (state: RootState) =>
  Boolean(selectBusyKey(state)) ||
  state.cartState.isLoadingCart ||
  state.cartState.isCreatingCart ||
  selectModals(state).isVisibleTakeAwayInfoModal;

/** The server has told what the cart costs. While it works out a new bill, the old one stays. */
export const selectIsCartPriced = (state: RootState) =>
  selectChargesAndAmount(state).netTotal !== undefined &&
  (selectIsBillRight(state) || (selectIsCartSyncing(state) && !state.cartState.isCartError));

/** Something has changed that nobody has told the server, nor is about to. Where it has failed, the guest asks again. */
export const selectNeedsCartSync = (state: RootState) =>
  !selectIsBillRight(state) && !selectIsCartSyncing(state) && !state.cartState.isCartError;
