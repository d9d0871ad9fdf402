import type { ApiResult } from '@/api/client';
import type { OutletSettings } from '@/constants/records/outlet';
import { refreshTable } from '@/features/dine-in/actions/refreshTable';
import { label } from '@/shell/label';
import { showNoConnection } from '@/shell/showNoConnection';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setIsCashBackApplied } from '@/store/setters/cart';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { getCartErrorsMessages } from '../rules/getCartErrorsMessages';
import { isOnCartRoute } from '../rules/isOnCartRoute';
import { type CartSend, claimCart, doesCount, hasSameUnits, isFollowed } from './cartSends';
import { clearLocalCart } from './clearLocalCart';
import { type CartReply, dispatchActionsToUpdateLocalCart, tellsOfLines } from './dispatchActionsToUpdateLocalCart';
import { onCartUpdateError } from './onCartUpdateError';
import { showCartAlert } from './showCartAlert';
import { waitWhile } from './waitWhile';

interface Answer {
  cartResponse: ApiResult<CartReply>;
  outletSettings?: OutletSettings | null;
  send: CartSend;
}

let takeBackNotice = () => {};

const tellNoConnection = (): AppThunk => (dispatch) => {
  takeBackNotice = showNoConnection();
  dispatch(actionDispatcher('UPDATE_CART_ERROR', 'NETWORK ERROR'));
};

/** The server has taken the cart with the table that was scanned last: the one before it is history. */
const keepTable =
  ({ tableBefore }: CartSend): AppThunk =>
  (dispatch, getState) => {
    if (!tableBefore || tableBefore !== getState().applicationState.previouslyScannedTable) return;
    void dispatch(refreshTable());
    dispatch(setPreviouslyScannedTable({ data: null }));
  };

/** The lines come first: whoever edits the cart next starts from them. */
const applyCart =
  (cartData: CartReply, { outletSettings, send }: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!doesCount(send, getState())) return;
    claimCart(send);
    await dispatch(dispatchActionsToUpdateLocalCart({ cartData, outletSettings, units: send.units }));
    dispatch(setIsCashBackApplied(send.usesRewardPoints));
  };

const hasErrors = ({ cart_errors: errors }: CartReply) =>
  [errors?.invalid_items_errors, errors?.invalid_addon_errors, errors?.invalid_offer_errors].some(
    (list) => list?.length,
  );

/** After a change of outlet the cart is checked against the menu there, too: what it loses is told only once. */
const isMenuComing = ({ applicationState, categoriesState }: RootState) =>
  applicationState.isLoadingMenu || categoriesState.isLoadingCategoryList;

/** Away from the cart nobody is told what the server left out. The next send asks again. */
const postpone =
  (send: CartSend): AppThunk =>
  (dispatch) => {
    if (!isFollowed(send)) dispatch(actionDispatcher('UPDATE_CART_ERROR'));
  };

/** Tells what the server left out, before it goes. */
const tellErrors =
  (cartData: CartReply, answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(waitWhile(isMenuComing));
    const { send } = answer;
    if (!hasSameUnits(send.units, selectCartItems(getState()))) return dispatch(applyCart(cartData, answer));
    if (isFollowed(send) || !isOnCartRoute()) return dispatch(postpone(send));
    // Behind the alert the guest sees what it is about.
    dispatch(actionDispatcher('UPDATE_CART_COMPLETE', selectCartItems(getState())));
    const message =
      getCartErrorsMessages(cartData.cart_errors, selectLanguageId(getState())) ||
      label('update_cart_error', 'unable to update the cart, try again later.');
    dispatch(showCartAlert({ message, onPressOk: () => dispatch(applyCart(cartData, answer)) }));
  };

const accept =
  (cartData: CartReply, answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(keepTable(answer.send));
    dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', false));
    if (!hasErrors(cartData)) await dispatch(applyCart(cartData, answer));
    else if (isOnCartRoute()) await dispatch(tellErrors(cartData, answer));
    else dispatch(postpone(answer.send));
  };

/** Judges the answer to a cart that was sent, and does what follows from it. */
export const handleCartErrorAlert =
  (answer: Answer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { cartResponse, send } = answer;
    if (!cartResponse.isNetworkError) takeBackNotice();
    if (cartResponse.success) return dispatch(accept(cartResponse.data, answer));
    // What is wrong with an earlier cart is told by the answer to the later one, if it still is.
    if (isFollowed(send) || !doesCount(send, getState())) return;

    if (cartResponse.isNetworkError) dispatch(tellNoConnection());
    else if (cartResponse.statusCode === 404) await dispatch(clearLocalCart());
    else {
      const cartData = cartResponse.error?.data;
      if (cartData?.cart && tellsOfLines(cartData)) await dispatch(applyCart(cartData, answer));
      await dispatch(onCartUpdateError(cartResponse));
    }
  };
