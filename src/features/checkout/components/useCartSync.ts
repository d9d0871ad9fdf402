import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { newestRun } from '@/api/newestRun';
import { logViewCartEvent } from '@/engage/analyticsEvents';
import { filterUpSellingItems } from '@/features/cart/actions/filterUpSellingItems';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { selectNeedsCartSync } from '@/features/cart/selectors/cartSync';
import { mustAskWhichTable } from '@/features/cart/selectors/mustAskWhichTable';
import { askToMove } from '@/features/dine-in/actions/askToMove';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { dropSettledPreviousTable, sendForChosenTable } from '../actions/tableChange';

/** If the server doesn't have the cart yet, shows a skeleton until it has been priced. */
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

/** Counts as online until the phone says otherwise, because the connection may not be known at launch. */
const selectIsCartOnline = ({ applicationState }: RootState) => applicationState.is_app_connected_to_internet !== false;

interface Skeleton {
  showSkeleton: () => void;
  hideSkeletonAfter: (work: () => Promise<unknown>) => Promise<void>;
}

/**
 * Asks which table the cart is for if a link has opened another one, also while the cart is in front. Nothing is sent
 * until the guest has answered.
 */
const useTableQuestion = (isFocused: boolean, { showSkeleton, hideSkeletonAfter }: Skeleton) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isChoosingTable = useAppSelector(mustAskWhichTable) && isFocused;
  const askWhichTable = useEffectEvent((isCurrent: () => boolean) =>
    hideSkeletonAfter(async () => {
      const isPreviousSettled = await dispatch(dropSettledPreviousTable());
      if (isPreviousSettled) return dispatch(sendFromScreen());
      if (!isCurrent()) return;
      const isMoving = await askToMove();
      // A newer call may have hidden the skeleton while the guest was being asked.
      showSkeleton();
      await hideSkeletonAfter(() => dispatch(sendForChosenTable(isMoving)));
    }),
  );
  useEffect(() => {
    if (!isChoosingTable) return;
    let isCurrent = true;
    const askUntilChosen = async () => {
      while (isCurrent && mustAskWhichTable(store.getState())) await askWhichTable(() => isCurrent);
    };
    void askUntilChosen();
    return () => {
      isCurrent = false;
    };
  }, [isChoosingTable, store]);
};

/** Keeps the server's copy of the cart in sync while the cart screen is in front. */
export const useCartSync = () => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const isOnline = useAppSelector(selectIsCartOnline);
  const [wasFocused, setWasFocused] = useState(false);
  const [isOnlineOnFocus, setIsOnlineOnFocus] = useState(true);
  const [isCartLoading, setIsCartLoading] = useState(true);
  const [startRun] = useState(newestRun);

  // Each visit starts with the skeleton, and with the connection as it is at that moment. An effect would be too late,
  // because the previous visit would be visible until it runs.
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    setIsOnlineOnFocus(isOnline);
    setIsCartLoading(true);
  }

  const showSkeleton = () => setIsCartLoading(true);
  /** Hides the skeleton once `work` has ended. If calls overlap, only the newest one hides it. */
  const hideSkeletonAfter = async (work: () => Promise<unknown>) => {
    const isNewest = startRun();
    await work().finally(() => {
      if (isNewest()) setIsCartLoading(false);
    });
  };

  const sync = async () => {
    // Log the cart as the guest opened it, even if the server changes it.
    const seen = store.getState();
    await hideSkeletonAfter(async () => {
      if (mustAskWhichTable(store.getState())) return;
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

  // Keep this after the effect above, so that the question is the newest call. Otherwise the skeleton would be hidden
  // before the guest has answered.
  useTableQuestion(isFocused, { showSkeleton, hideSkeletonAfter });

  // The cart can change while it is open, for example if an ordering mode is removed. Update the prices at once.
  const needsSync = useAppSelector(selectNeedsCartSync) && isFocused && !isCartLoading;
  useEffect(() => {
    if (needsSync) void dispatch(sendLocalCartToServer('CartDetail'));
  }, [needsSync, dispatch]);

  const handleAPICallAndLoader = () => {
    showSkeleton();
    return sync();
  };

  const onPressTryAgain = async () => {
    setIsOnlineOnFocus(true);
    await handleAPICallAndLoader();
    clearCheckout();
    // The connection as it was at the press.
    setIsOnlineOnFocus(isOnline);
  };

  return {
    isCartLoading,
    // Behind another screen, the cart keeps its skeleton.
    isOnlineOnFocus: isOnlineOnFocus || !isFocused,
    handleAPICallAndLoader,
    onPressTryAgain,
  };
};
