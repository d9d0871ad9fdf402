import { isRefusal } from '@/api/answers';
import { appPutRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { logOrderRateEvent } from '@/engage/analyticsEvents';
import { logInIfOver } from '@/features/account/actions/logInIfOver';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { isLoginOver } from '@/features/account/rules/isLoginOver';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleOrderRateModal } from '@/store/setters/modals';
import { resetOrdersFetchPageNumber } from '@/store/setters/orders';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectIsLoggedIn, selectUserData } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { forgetEnd } from './endedOrders';
import { fetchPastOrders } from './fetchPastOrders';
import { nothingToRate, setOrderIdToBeRated } from './setOrderIdToBeRated';

interface Rating {
  comment: string;
  /** 1 to 5. */
  star: number;
  delivery_comment: string;
  /** 0 for an order that nobody carried to the guest. */
  delivery_star: number;
}

/** Tells how the rating went. One that could not be sent stays on its sheet, with what the guest has written. */
const showOrderRatingFeedBackAlert = ({ message, onPressOk }: { message: string; onPressOk?: () => void }) =>
  showAppAlert({ title: label('order_rating_error', 'order rating'), message, onPressOk });

/** Home asks again once the guest is back, and the sheet still has what they have written. False: the login holds. */
const askToLogIn = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await dispatch(validateAuthToken());
  if (selectIsLoggedIn(getState())) return false;
  dispatch(toggleOrderRateModal(false));
  dispatch(logInIfOver());
  return true;
};

/** Sends the guest's rating of the order that they are asked about. */
export const sendFeedBack =
  (rating: Rating): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isSubmittingFeedBack, orderIdToRate, orderWillBeRated } = getState().orderState;
    if (isSubmittingFeedBack || orderIdToRate === null) return;
    // The nearest outlet is chosen at every start: it need not be the one that cooked.
    const outletId = orderWillBeRated?.outlet_id ?? selectSelectedOutlet(getState())?.outlet_id ?? '';
    const feedback = {
      order_id: orderIdToRate,
      customer_id: selectUserData(getState())?.id,
      outlet_id: outletId,
      ...rating,
    };

    dispatch(actionDispatcher('IS_SUBMITTING_FEEDBACK_START'));
    const reply = await appPutRequest(ApiEndpoints.create_feedback(outletId, orderIdToRate), feedback);
    void logOrderRateEvent(feedback);
    dispatch(actionDispatcher('IS_SUBMITTING_FEEDBACK_COMPLETE'));
    if (isLoginOver(reply) && (await dispatch(askToLogIn()))) return;
    const { message, errors } = reply.error?.data ?? {};
    // The order may have been rated on another phone: it would be refused each time. A text that is refused can be changed.
    const fields = Object.values(errors ?? {}).join(',');
    const refusal = isRefusal(reply) && !isLoginOver(reply) && !fields && message;
    if (!reply.success && !refusal) return showOrderRatingFeedBackAlert({ message: fields || label('feeback_error') });

    dispatch(forgetEnd(orderIdToRate));
    showOrderRatingFeedBackAlert({
      message: refusal || label('order_rating_feeback_success', 'feedBack submitted successfully!'),
      onPressOk: () => {
        dispatch(setOrderIdToBeRated(nothingToRate));
        dispatch(toggleOrderRateModal(false));
      },
    });
    dispatch(resetOrdersFetchPageNumber());
    await dispatch(fetchPastOrders());
  };
