import type { ApiFailure } from '@/api/results';
import { isSameId } from '@/constants/serverValues';
import { resetDineInTableState } from '@/features/dine-in/actions/resetDineInTableState';
import { loadTable } from '@/features/dine-in/actions/loadTable';
import { selectPreviousTable } from '@/features/dine-in/selectors/selectPreviousTable';
import { label } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectLanguageId, selectOutletId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { getCartErrorsMessages } from '../rules/getCartErrorsMessages';
import { isOnCartRoute } from '../selectors/isOnCartRoute';
import { clearLocalCart } from './clearLocalCart';
import { showCartAlert } from './showCartAlert';

const markNotSent = (message?: string) => actionDispatcher('UPDATE_CART_ERROR', message);

/** Clears the cart instead of sending it again, because it may have become an order already. */
const giveUpCart = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(clearLocalCart());
  resetNavigationStack({ screenName: 'home' });
};

/**
 * Someone else has taken the table, so the guest returns to their previous one. If that table is in another outlet,
 * they have to choose a new one. Without a previous table, the cart is cleared.
 */
const leaveTakenTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const table = selectPreviousTable(getState());
  if (!table) {
    await dispatch(clearLocalCart());
    await dispatch(resetDineInTableState());
    return;
  }
  dispatch(setPreviouslyScannedTable({ data: null }));
  if (isSameId(table.outlet_id, selectOutletId(getState()))) {
    dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', table));
    void dispatch(loadTable());
  } else await dispatch(resetDineInTableState());
};

const reasonsOf = ({ error }: ApiFailure, languageId: number) => {
  const { cart_errors, errors = {} } = error?.data ?? {};
  return [cart_errors && getCartErrorsMessages(cart_errors, languageId), ...Object.values(errors)].filter(Boolean);
};

/** On the cart screen, tells the guest why the server has refused the cart. Elsewhere, only marks it as not sent. */
export const onCartUpdateError =
  (failure: ApiFailure): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const body = failure.error?.data;
    const show = (message: string, onPressOk?: () => unknown) => dispatch(showCartAlert({ message, onPressOk }));
    if (!isOnCartRoute()) dispatch(markNotSent());
    else if (body?.exception) {
      show(label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.'), () =>
        dispatch(giveUpCart()),
      );
    } else if (failure.statusCode === 422) {
      show(body?.message || body?.errors?.items || 'table occupied error', () => dispatch(leaveTakenTable()));
      dispatch(markNotSent(body?.message));
    } else if (failure.statusCode === 409) {
      show(body?.message || 'there is conflicts in cart update request', () => dispatch(giveUpCart()));
    } else {
      const message = reasonsOf(failure, selectLanguageId(getState())).join(',');
      if (body?.errors?.rider_unavailable) dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', true));
      show(message || label('update_cart_error', 'unable to update the cart, try again later.'));
      dispatch(markNotSent(message));
    }
  };
