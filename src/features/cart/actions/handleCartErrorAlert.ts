import type { ApiResult } from '@/api/results';
import type { CartSnapshot } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import { loadTable } from '@/features/dine-in/actions/loadTable';
import { selectIsMenuLoading } from '@/features/menu/selectors/selectIsMenuLoading';
import { label } from '@/shell/label';
import { showNoConnection } from '@/shell/showNoConnection';
import { waitAtMost } from '@/shell/waitAtMost';
import { waitWhile } from '@/shell/waitWhile';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartId, selectCartItems } from '@/store/slices/cartState';
import type { AppThunk } from '@/store/thunk';
import { cartErrorText } from '../rules/cartErrorText';
import { cartSnapshotOf, isSameCartExceptNote } from '../selectors/cartSync';
import { isOnCartRoute } from '../selectors/isOnCartRoute';
import { clearLocalCart } from './clearLocalCart';
import { type CartReply, dispatchActionsToUpdateLocalCart, isValidCartReply } from './dispatchActionsToUpdateLocalCart';
import { onCartUpdateError } from './onCartUpdateError';
import { showCartAlert } from './showCartAlert';

interface Answer {
  cartResponse: ApiResult<CartReply>;
  outletSettings?: OutletSettings | null;
  sent: CartSnapshot;
  /** The previous table, if the guest was moving to another one. */
  tableBefore?: ProvisionalTable;
}

/** Hides the "no connection" toast of an earlier request. */
let hideNoConnection = () => {};

const handleNoConnection = (): AppThunk => (dispatch) => {
  hideNoConnection = showNoConnection();
  dispatch(actionDispatcher('UPDATE_CART_ERROR', 'NETWORK ERROR'));
};

/** Once the server has accepted the cart with the new table, the guest can't return to the previous one. */
const forgetPreviousTable =
  (tableBefore: ProvisionalTable | undefined): AppThunk =>
  (dispatch, getState) => {
    if (!tableBefore || tableBefore !== getState().applicationState.previouslyScannedTable) return;
    void dispatch(loadTable());
    dispatch(setPreviouslyScannedTable({ data: null }));
  };

const applyCart = (cartData: CartReply, { outletSettings, sent }: Answer) =>
  dispatchActionsToUpdateLocalCart({ cartData, outletSettings, sent });

const hasErrors = ({ cart_errors: errors }: CartReply) =>
  [errors?.invalid_items_errors, errors?.invalid_addon_errors, errors?.invalid_offer_errors].some(
    (list) => list?.length,
  );

/**
 * Tells the guest what the server has rejected, and only removes it from the cart once they have pressed OK. Outside
 * the cart screen, marks the cart as not sent instead, so that it is sent again later.
 */
const showErrors =
  (cartData: CartReply, answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // If the guest has just switched outlets, the app also checks the cart against the new menu, and tells them which
    // dishes it removes. Wait for that menu, so that they aren't told twice.
    if (isOnCartRoute()) await waitAtMost(dispatch(waitWhile(selectIsMenuLoading)));
    if (!isSameCartExceptNote(answer.sent, cartSnapshotOf(getState())))
      return void dispatch(actionDispatcher('SENT_CART_OUTDATED'));
    if (!isOnCartRoute()) return void dispatch(actionDispatcher('UPDATE_CART_ERROR'));
    const { pricedCart } = getState().cartState;
    const message =
      cartErrorText(cartData, selectCartItems(getState()), selectLanguageId(getState())) ||
      label('update_cart_error', 'unable to update the cart, try again later.');
    dispatch(
      showCartAlert({
        message,
        // A later response may have replaced this one before the guest presses OK.
        onPressOk: () => getState().cartState.pricedCart === pricedCart && dispatch(applyCart(cartData, answer)),
      }),
    );
  };

/** Handles the response to a request that sent the cart. Despite its name, also handles successful responses. */
export const handleCartErrorAlert =
  (answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartResponse, sent, tableBefore } = answer;
    if (cartResponse.isNetworkError) return dispatch(handleNoConnection());
    hideNoConnection();
    if (cartResponse.success) {
      dispatch(forgetPreviousTable(tableBefore));
      dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', false));
      const { data } = cartResponse;
      return dispatch(hasErrors(data) ? showErrors(data, answer) : applyCart(data, answer));
    }
    // Ignore the error if the cart has become an order since, or if the guest has started a new cart.
    if (selectCartId(getState()) !== sent.cartId) return;
    if (cartResponse.statusCode === 404) return dispatch(clearLocalCart());
    const cartData = cartResponse.error?.data;
    if (cartData?.cart && isValidCartReply(cartData)) await dispatch(applyCart(cartData, answer));
    await dispatch(onCartUpdateError(cartResponse));
  };
