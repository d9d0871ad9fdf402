import { report } from '@/api/report';
import type { ServerId } from '@/constants/records/values';
import { showLoginIfLoggedOut } from '@/features/account/actions/showLoginIfLoggedOut';
import { validateAuthToken } from '@/features/account/actions/validateAuthToken';
import { fetchPlacedOrderById } from '@/features/orders/actions/fetchPlacedOrderById';
import type { OrderLoadError } from '@/features/orders/actions/loadOrder';
import { clearStoredTableSession, onOrderPlaced } from '@/features/orders/actions/onOrderPlaced';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setActiveOrderId } from '@/store/setters/orders';
import type { Payment } from '@/store/slices/ledgerState';
import type { AppThunk } from '@/store/thunk';
import { markCartPaymentsSettled, markPayment } from './markPayment';
import { onPaidOrderError } from './onCreateOrderError';
import { pollUntilDecided } from './pollUntilDecided';
import { type PurchaseStatus, queryPurchaseStatus } from './queryPurchaseStatus';
import { showPlacedOrder } from './showPlacedOrder';

const openPaidOrder =
  (payment: Payment, orderId: ServerId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(markCartPaymentsSettled(payment));
    dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', true));
    dispatch(setActiveOrderId(orderId));
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_SUCCESS'));
    // Forget the table's session before the order screen reloads the table. If staff have closed that session, the
    // guest would otherwise lose the table.
    if (isTableService(payment.service)) dispatch(clearStoredTableSession());
    dispatch(showPlacedOrder(payment.service));
    try {
      const { success } = await dispatch(fetchPlacedOrderById(orderId));
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      await dispatch(onOrderPlaced(success.order));
    } catch (error) {
      report('checkOrderCreatedException', error);
      dispatch(actionDispatcher('IS_LOADING_NEW_ORDER_DETAIL', false));
      // If the login expired while the guest was paying, the order seems to be gone.
      const mayBeLoggedOut = (error as OrderLoadError).isGone;
      if (!mayBeLoggedOut) return;
      // Home shows the order after the guest logs in again.
      await dispatch(validateAuthToken());
      dispatch(showLoginIfLoggedOut());
    }
  };

/** Polls until the paid cart has become an order or the server refuses to create one. */
export const checkOrderStatus =
  (payment: Payment, knownStatus?: PurchaseStatus): AppThunk =>
  (dispatch) => {
    dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_REQUEST'));
    /** Returns true once there is an order or a refusal, which ends the polling. */
    const onReply = ({ answer, reply }: PurchaseStatus) => {
      const orderId = reply.data?.order_id;
      if (orderId) {
        void dispatch(openPaidOrder(payment, orderId));
        return true;
      }
      const isRefused = !reply.success && answer !== 'silence';
      if (!isRefused) return false;
      dispatch(actionDispatcher('CHECK_IS_ORDER_CREATED_FAILURE'));
      dispatch(markPayment(payment, { isOrderRefused: true }));
      dispatch(onPaidOrderError(reply));
      return true;
    };
    const query = () => queryPurchaseStatus(payment);
    dispatch(pollUntilDecided(payment, { query, onReply, knownReply: knownStatus }));
  };
