import type { ApiResult } from '@/api/client';
import type { WantedCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import type { ProvisionalTable } from '@/constants/records/table';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { selectIsMenuComing } from '@/features/menu/selectors/selectIsMenuComing';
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
import { isOnCartRoute } from '../selectors/isOnCartRoute';
import { costTheSame, wantedCart } from '../selectors/wantedCart';
import { clearLocalCart } from './clearLocalCart';
import { type CartReply, dispatchActionsToUpdateLocalCart, tellsOfLines } from './dispatchActionsToUpdateLocalCart';
import { onCartUpdateError } from './onCartUpdateError';
import { showCartAlert } from './showCartAlert';

interface Answer {
  cartResponse: ApiResult<CartReply>;
  outletSettings?: OutletSettings | null;
  sent: {
    cart: WantedCart;
    /** The table that the guest was giving up for another. */
    tableBefore?: ProvisionalTable | null;
  };
}

let takeBackNotice = () => {};

const tellNoConnection = (): AppThunk => (dispatch) => {
  takeBackNotice = showNoConnection();
  dispatch(actionDispatcher('UPDATE_CART_ERROR', 'NETWORK ERROR'));
};

/** The server has taken the cart with the table that was scanned last: the one before it is history. */
const keepTable =
  ({ tableBefore }: Answer['sent']): AppThunk =>
  (dispatch, getState) => {
    if (!tableBefore || tableBefore !== getState().applicationState.previouslyScannedTable) return;
    void dispatch(refreshTable());
    dispatch(setPreviouslyScannedTable({ data: null }));
  };

const applyCart = (cartData: CartReply, { outletSettings, sent }: Answer) =>
  dispatchActionsToUpdateLocalCart({ cartData, outletSettings, sent: sent.cart });

const hasErrors = ({ cart_errors: errors }: CartReply) =>
  [errors?.invalid_items_errors, errors?.invalid_addon_errors, errors?.invalid_offer_errors].some(
    (list) => list?.length,
  );

/**
 * Tells what the server left out, before it goes. Behind the alert the cart still waits for its bill. Away from the cart
 * nobody is told: the next send asks again.
 */
const tellErrors =
  (cartData: CartReply, answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // After a change of outlet the cart is checked against the menu there, too: what it loses is told only once.
    if (isOnCartRoute()) await waitAtMost(dispatch(waitWhile(selectIsMenuComing)));
    if (!costTheSame(answer.sent.cart, wantedCart(getState())))
      return void dispatch(actionDispatcher('OTHER_CART_TAKEN'));
    if (!isOnCartRoute()) return void dispatch(actionDispatcher('UPDATE_CART_ERROR'));
    const { knownCart } = getState().cartState;
    const message =
      cartErrorText(cartData, selectCartItems(getState()), selectLanguageId(getState())) ||
      label('update_cart_error', 'unable to update the cart, try again later.');
    dispatch(
      showCartAlert({
        message,
        // A later answer may be in place by then.
        onPressOk: () => getState().cartState.knownCart === knownCart && dispatch(applyCart(cartData, answer)),
      }),
    );
  };

/** Judges the answer to a cart that was sent, and does what follows from it. */
export const handleCartErrorAlert =
  (answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartResponse, sent } = answer;
    if (cartResponse.isNetworkError) return dispatch(tellNoConnection());
    takeBackNotice();
    if (cartResponse.success) {
      dispatch(keepTable(sent));
      dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', false));
      const tellOrApply = hasErrors(cartResponse.data) ? tellErrors : applyCart;
      return dispatch(tellOrApply(cartResponse.data, answer));
    }
    // An order has taken the cart meanwhile, or the guest has begun another one.
    if (selectCartId(getState()) !== sent.cart.cartId) return;
    if (cartResponse.statusCode === 404) return dispatch(clearLocalCart());
    const cartData = cartResponse.error?.data;
    if (cartData?.cart && tellsOfLines(cartData)) await dispatch(applyCart(cartData, answer));
    await dispatch(onCartUpdateError(cartResponse));
  };
