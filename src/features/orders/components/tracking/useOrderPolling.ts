import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useState } from 'react';
import { newestRun } from '@/api/newestRun';
import type { ServerId } from '@/constants/records/values';
import { appState } from '@/platform/appState';
import { isInFront } from '@/shell/navigationRef';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrderDetail, selectShownOrder } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { clearRiderLocation } from '../../actions/clearRiderLocation';
import { fetchPlacedOrderById } from '../../actions/fetchPlacedOrderById';
import { isOrderFinished } from '../../rules/orderStatus';

const POLL_INTERVAL = 5000;

/** A new order counts as running even before it has been loaded. */
const isRunning = (state: RootState) => {
  const order = selectShownOrder(state);
  return selectIsLoggedIn(state) && !(order && isOrderFinished(order));
};

/**
 * Reloads the order every few seconds until it has ended or the guest leaves the screen. Errors can be ignored, because
 * the next request may succeed. If the server refuses to return the order, the screen closes by itself.
 */
const pollOrder =
  (orderId: ServerId, isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    do {
      // Don't send requests while the app is in the background.
      const isSeen = appState.current() !== 'background';
      await Promise.all([isSeen && dispatch(fetchPlacedOrderById(orderId)).catch(() => {}), delay(POLL_INTERVAL)]);
    } while (isCurrent() && isInFront('order-placed-screen') && isRunning(getState()));
  };

/** Clears the rider's route again, because it may have arrived after the order had ended. */
const dropRiderPath = (): AppThunk => (dispatch, getState) => {
  const order = selectOrderDetail(getState());
  if (order && isOrderFinished(order)) dispatch(clearRiderLocation({ orderId: order.order_id }));
};

/** Keeps the order on the screen up to date, unless it is a past order. */
export const useOrderPolling = (isPastOrder: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const orderId = useAppSelector((state) => state.orderState.activeOrderId);
  const [startRun] = useState(newestRun);

  useLoadWhenOnline(async () => {
    const isNewest = startRun();
    if (isPastOrder || !isFocused || orderId === null) return;
    void dispatch(pollOrder(orderId, isNewest));
  }, `${orderId} ${isFocused}`);

  useEffect(
    () => () => {
      startRun.stop();
      dispatch(dropRiderPath());
    },
    [dispatch, startRun],
  );
};
