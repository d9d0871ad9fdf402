import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useEffectEvent } from 'react';
import { report } from '@/api/report';
import { FINE_DINE } from '@/constants/appConstants';
import { debounceFetchTableDetail } from '@/features/dine-in/actions/debounceFetchTableDetail';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { selectFollowedModes } from '@/features/orders/selectors/selectFollowedModes';
import { isTableService } from '@/features/outlets/rules/isTableService';
import { selectHasWholeOutletList } from '@/features/outlets/selectors/selectHasWholeOutletList';
import { checkOpenCartPayments } from '@/features/payments/actions/checkOpenCartPayments';
import { selectHasOpenCartPayments } from '@/features/payments/selectors/openPayments';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectSelectedModeKey, selectTableDetail } from '@/store/slices/applicationState';
import { selectActiveOrders } from '@/store/slices/orderState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';

const TABLE_PAUSE = 6000;
const ORDERS_PAUSE = 4000;
/** For a server that can't answer, and for a table at which nobody has ordered yet. */
const LONG_PAUSE = 15_000;

/** A table that took the place of another is asked for by its own code first. One opened by a link is left as it is. */
const settleScannedTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { tableDetail, previouslyScannedTable, isShowTableChangeAlert } = getState().applicationState;
  if (!tableDetail?.code || !previouslyScannedTable || isShowTableChangeAlert || tableDetail.isDeeplinkTable) return;
  const table = await dispatch(fetchTableDetail({ qrData: tableDetail.code }));
  if (table?.current_session) dispatch(setPreviouslyScannedTable({ data: null }));
};

const selectHasSession = (state: RootState) => Boolean(selectTableDetail(state)?.current_session);

/**
 * In whatever ordering mode the guest is by now: home shows their bill. At a table with one bill for all, a friend may
 * open it at any moment.
 */
const selectIsTableFollowed = (state: RootState) => {
  const kind = selectTableDetail(state)?.ordering_mode?.restaurant_ordering_mode;
  return kind === FINE_DINE || (isTableService(kind) && selectHasSession(state));
};

/** The staff may settle the table at any moment. A server that does not answer has not settled it. */
const followTable =
  (isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(settleScannedTable());
    while (isCurrent() && selectIsTableFollowed(getState())) {
      await dispatch(debounceFetchTableDetail(isCurrent));
      await delay(selectHasSession(getState()) ? TABLE_PAUSE : LONG_PAUSE);
    }
  };

const followOrders =
  (isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return;
    let isFirst = true;
    let isTold = false;
    while (isCurrent()) {
      const hadOpenCarts = selectHasOpenCartPayments(getState());
      if (!isTold || hadOpenCarts || selectActiveOrders(getState()).length > 0) {
        [isTold] = await Promise.all([dispatch(fetchActiveOrders()), dispatch(checkOpenCartPayments({ isFirst }))]);
        // The last of them may have become an order since.
        if (hadOpenCarts && !selectHasOpenCartPayments(getState())) isTold = await dispatch(fetchActiveOrders());
        isFirst = false;
      }
      await delay(isTold ? ORDERS_PAUSE : LONG_PAUSE);
    }
  };

/** Keeps the guest's table and live orders fresh while home is in front: one loop for each, and none elsewhere. */
export const useHomePolls = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const tableCode = useAppSelector((state) => selectTableDetail(state)?.code);
  // Of a table from a link only the code is known at first.
  const isTableFollowed = useAppSelector(selectIsTableFollowed);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const mode = useAppSelector(selectSelectedModeKey);
  const followed = useAppSelector((state) => selectFollowedModes(state).join());
  // The guest may have ordered at any outlet: their modes come with the list, and all are asked for at once.
  const areModesComing = useBriefLoading(!useAppSelector(selectHasWholeOutletList));

  const follow = useEffectEvent((loop: (isCurrent: () => boolean) => AppThunk<Promise<void>>) => {
    let isCurrent = true;
    dispatch(loop(() => isCurrent)).catch((error) => report('home:follow', error));
    return () => {
      isCurrent = false;
    };
  });
  useEffect(
    () => (isFocused ? follow(followTable) : undefined),
    [isFocused, tableCode, isTableFollowed, mode, isLoggedIn],
  );
  const isFollowing = isFocused && !areModesComing;
  useEffect(() => (isFollowing ? follow(followOrders) : undefined), [isFollowing, followed, isLoggedIn]);
};
