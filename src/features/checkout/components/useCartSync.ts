import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { newestRun } from '@/api/newestRun';
import { report } from '@/api/report';
import { logViewCartEvent } from '@/engage/analyticsEvents';
import { filterUpSellingItems } from '@/features/cart/actions/filterUpSellingItems';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { isTableInQuestion } from '@/features/cart/selectors/isTableInQuestion';
import { selectNeedsCartSync } from '@/features/cart/selectors/wantedCart';
import { askToMove } from '@/features/dine-in/actions/askToMove';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPreviouslyScannedTable, setUsersSessionDetail } from '@/store/setters/dineIn';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { dropSettledPreviousTable, returnToPreviousTable } from '../actions/tableShift';

/** The lines of a cart that the server doesn't have yet wait for their price. */
const sendFromScreen = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const send = () => dispatch(sendLocalCartToServer('CartDetail'));
  if (selectCartId(getState())) return send();
  return dispatch(whileCartIsBusy('CREATING_CART', send, { isBlocking: false }));
};

const logView = (state: RootState) => {
  const { currencyCode, eventLanguageId } = state.applicationState;
  const userHasMembership = selectIsClubMember(state);
  void logViewCartEvent({ ...state.cartState, currencyCode, eventLanguageId, userHasMembership });
};

/** Only a phone that says so is offline: at the start it may not have spoken yet. */
const selectIsCartOnline = ({ applicationState }: RootState) => applicationState.is_app_connected_to_internet !== false;

/** Keeps the server's copy of the cart in step while the cart screen is in front. */
export const useCartSync = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const isOnline = useAppSelector(selectIsCartOnline);
  const [visit, setVisit] = useState({ isFocused: false, isOnline: true });
  const [isCartLoading, setIsCartLoading] = useState(true);
  const [startRun] = useState(newestRun);

  // Each visit begins with the sketch, and with the connection as it is then.
  if (visit.isFocused !== isFocused) {
    setVisit({ isFocused, isOnline: isOnline || !isFocused });
    setIsCartLoading(true);
  }

  /** The sketch goes when the latest run ends. */
  const run = async (work: () => Promise<unknown>) => {
    const isNewest = startRun();
    await work().finally(() => {
      if (isNewest()) setIsCartLoading(false);
    });
  };

  /** The table before stays known until the server has taken the cart to the new one. */
  const shiftTable = () =>
    dispatch(setPreviouslyScannedTable({ data: store.getState().applicationState.previouslyScannedTable }));
  const stayAtTable = async () => {
    await dispatch(returnToPreviousTable()).catch((error) => report('showCartShiftAlert', error));
    dispatch(setPreviouslyScannedTable());
  };
  const sendTo = (settle: () => unknown) => {
    setIsCartLoading(true);
    void run(async () => {
      await settle();
      await dispatch(sendLocalCartToServer('showCartShiftAlert'));
      dispatch(setUsersSessionDetail({ data: null }));
    });
  };

  const sync = async () => {
    // The guest came to this one, whatever the server makes of it.
    const seen = store.getState();
    await run(async () => {
      if (isTableInQuestion(store.getState())) return;
      if (store.getState().applicationState.isShowTableChangeAlert) dispatch(setPreviouslyScannedTable());
      await dispatch(sendFromScreen());
    });
    logView(seen);
  };

  const clearCheckout = () => {
    dispatch(clearPaymentState());
    dispatch(clearCheckOrderStatusState());
  };

  const onFocus = useEffectEvent(() => {
    if (selectHasCartItems(store.getState())) void dispatch(filterUpSellingItems());
    void sync();
    clearCheckout();
  });
  useEffect(() => {
    if (!isFocused) return;
    onFocus();
    return startRun.stop;
  }, [isFocused, startRun]);

  // A link to another table may also open while the cart is in front. Nothing is sent until the guest has answered.
  const isTableAsked = useAppSelector(isTableInQuestion) && isFocused;
  const askForTable = useEffectEvent((isCurrent: () => boolean) =>
    run(async () => {
      const hasMoved = await dispatch(dropSettledPreviousTable());
      if (hasMoved) await dispatch(sendFromScreen());
      // The sketch stays behind the question: nothing has been sent that could have failed.
      else if (isCurrent()) sendTo((await askToMove()) ? shiftTable : stayAtTable);
    }),
  );
  useEffect(() => {
    if (!isTableAsked) return;
    let isCurrent = true;
    void askForTable(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [isTableAsked]);

  // A late press in the menu, membership, a table, an ordering mode that is gone: in an open cart each has its price at once.
  const isUntold = useAppSelector(selectNeedsCartSync) && isFocused && !isCartLoading;
  useEffect(() => {
    if (isUntold) void dispatch(sendLocalCartToServer('CartDetail'));
  }, [isUntold, dispatch]);

  const handleAPICallAndLoader = () => {
    setIsCartLoading(true);
    return sync();
  };

  const onPressTryAgain = async () => {
    setVisit({ isFocused, isOnline: true });
    await handleAPICallAndLoader();
    clearCheckout();
    setVisit({ isFocused, isOnline });
  };

  return { isCartLoading, isOnlineOnFocus: visit.isOnline, handleAPICallAndLoader, onPressTryAgain };
};
