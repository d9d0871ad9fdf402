import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useState } from 'react';
import { newestRun } from '@/api/newestRun';
import type { ServerId } from '@/constants/records/values';
import { appState } from '@/platform/appState';
import { isInFront } from '@/shell/navigationRef';
import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectActiveOrder, selectOrderDetail } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { clearRiderLocation } from '../../actions/clearRiderLocation';
import { fetchPlacedOrderById } from '../../actions/fetchPlacedOrderById';
import { isOrderFinished } from '../../rules/orderStatus';

const PAUSE = 5000;

/** Of a new order nothing may be known yet. */
const isRunning = (state: RootState) => {
  const order = selectActiveOrder(state);
  return selectIsLoggedIn(state) && !(order && isOrderFinished(order));
};

/**
 * Asks for the order every few seconds, or as often as answers come, until it has ended or the guest leaves it. One that
 * the platform refuses has emptied the screen, which then leads home.
 */
const followOrder =
  (orderId: ServerId, isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    do {
      // Nobody looks at it while the phone shows another app.
      const isSeen = appState.current() !== 'background';
      await Promise.all([isSeen && dispatch(fetchPlacedOrderById(orderId)).catch(() => {}), delay(PAUSE)]);
    } while (isCurrent() && isInFront('order-placed-screen') && isRunning(getState()));
  };

/** A way that was still being asked for when the order ended has come afterwards. */
const dropRiderPath = (): AppThunk => (dispatch, getState) => {
  const order = selectOrderDetail(getState());
  if (order && isOrderFinished(order)) dispatch(clearRiderLocation({ orderId: order.order_id }));
};

/** Keeps the order on the screen fresh. One from the past stays as it is. */
export const useOrderPolling = (isPastOrder: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const orderId = useAppSelector((state) => state.orderState.activeOrderId);
  const [startRun] = useState(newestRun);

  useReloadOnReconnect(async () => {
    const isNewest = startRun();
    if (isPastOrder || !isFocused || orderId === null) return;
    void dispatch(followOrder(orderId, isNewest));
  }, `${orderId} ${isFocused}`);

  useEffect(
    () => () => {
      startRun.stop();
      dispatch(dropRiderPath());
    },
    [dispatch, startRun],
  );
};
