import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { newestRun } from '@/api/newestRun';
import { logViewCartEvent } from '@/engage/actions/analyticsEvents';
import { filterUpSellingItems } from '@/features/cart/actions/filterUpSellingItems';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { selectNeedsCartSync } from '@/features/cart/selectors/cartSync';
import { mustAskWhichTable } from '@/features/cart/selectors/mustAskWhichTable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { clearCheckOrderStatusState } from '@/store/setters/orders';
import { clearPaymentState } from '@/store/setters/payments';
import { selectCartId, selectHasCartItems } from '@/store/slices/cartState';
import { selectIsClubMember } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { sendForChosenTable } from '../actions/tableChange';

const logView = (state: RootState) => {
  const { currencyCode, eventLanguageId } = state.applicationState;
  const userHasMembership = selectIsClubMember(state);
  void logViewCartEvent({ ...state.cartState, currencyCode, eventLanguageId, userHasMembership });
};

const sendFromScreen = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const send = () => dispatch(sendLocalCartToServer('CartDetail'));
  // If the server doesn't have the cart yet, this key makes the screen show a skeleton until the cart has been priced.
  return selectCartId(getState()) ? send() : dispatch(whileCartIsBusy('CREATING_CART', send, { isBlocking: false }));
};

/** Sends the cart, and logs it as it was before, because the server's response may change it. */
const sendAndLog = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stateBefore = getState();
  // Nothing can be sent until the guest has said which table the cart is for.
  if (!mustAskWhichTable(stateBefore)) {
    // A link may have opened the table where the guest already is.
    if (stateBefore.applicationState.isShowTableChangeAlert) dispatch(setPreviouslyScannedTable());
    await dispatch(sendFromScreen());
  }
  logView(stateBefore);
};

const clearCheckout = (): AppThunk => (dispatch) => {
  dispatch(clearPaymentState());
  dispatch(clearCheckOrderStatusState());
};

/** True unless the phone has reported that it is offline, because the connection may not be known at launch. */
const isOnline = ({ applicationState }: RootState) => applicationState.is_app_connected_to_internet !== false;

/** Keeps the server's copy of the cart in sync while the cart screen is in front. */
export const useCartSync = () => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const isFocused = useIsFocused();
  /** Only changes when the guest opens the cart or presses "Try again", so going offline doesn't hide an open cart. */
  const [isOnlineOnFocus, setIsOnlineOnFocus] = useState(true);
  const [isCartLoading, setIsCartLoading] = useState(true);
  const [startRun] = useState(newestRun);

  /** Shows a skeleton while the cart is being sent. If calls overlap, only the newest one hides the skeleton. */
  const handleAPICallAndLoader = useCallback(async () => {
    const isNewest = startRun();
    setIsCartLoading(true);
    await dispatch(sendAndLog()).finally(() => {
      if (isNewest()) setIsCartLoading(false);
    });
  }, [dispatch, startRun]);

  const onPressTryAgain = async () => {
    const isOnlineAtPress = isOnline(getState());
    setIsOnlineOnFocus(true);
    await handleAPICallAndLoader();
    dispatch(clearCheckout());
    setIsOnlineOnFocus(isOnlineAtPress);
  };

  useFocusEffect(
    useCallback(() => {
      if (selectHasCartItems(getState())) void dispatch(filterUpSellingItems());
      setIsOnlineOnFocus(isOnline(getState()));
      void handleAPICallAndLoader();
      dispatch(clearCheckout());
      return () => {
        // The next visit starts with the skeleton, even if this visit's response arrives before then.
        startRun.stop();
        setIsCartLoading(true);
        setIsOnlineOnFocus(true);
      };
    }, [dispatch, getState, handleAPICallAndLoader, startRun]),
  );

  // A link can open another table before the guest opens the cart, or while it is open. The guest then has to say which
  // table the cart is for before it is sent.
  const isTableInQuestion = useAppSelector(mustAskWhichTable) && isFocused && isOnlineOnFocus;
  useEffect(() => {
    if (!isTableInQuestion) return;
    let isWanted = true;
    void dispatch(sendForChosenTable(() => isWanted));
    return () => {
      isWanted = false;
    };
  }, [isTableInQuestion, dispatch]);

  // The cart can change while it is open, for example if an ordering mode is removed. Update the prices at once.
  const isLoading = isCartLoading || isTableInQuestion;
  const needsSync = useAppSelector(selectNeedsCartSync) && isFocused && !isLoading;
  useEffect(() => {
    if (needsSync) void dispatch(sendLocalCartToServer('CartDetail'));
  }, [needsSync, dispatch]);

  return { isCartLoading: isLoading, isOnlineOnFocus, handleAPICallAndLoader, onPressTryAgain };
};
