import { useIsFocused } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect, useEffectEvent } from 'react';
import { report } from '@/api/report';
import { FINE_DINE } from '@/constants/appConstants';
import { debounceFetchTableDetail } from '@/features/dine-in/actions/debounceFetchTableDetail';
import { fetchTableDetail } from '@/features/dine-in/actions/fetchTableDetail';
import { fetchActiveOrders } from '@/features/orders/actions/fetchActiveOrders';
import { selectLiveOrderModes } from '@/features/orders/selectors/selectLiveOrderModes';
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
/** For orders if the server doesn't answer, and for tables where nobody has ordered yet. */
const LONG_PAUSE = 15_000;

/** After a move to another table, loads the new one. Forgets the old one if somebody has ordered at the new one. */
const refreshNewTable = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { tableDetail, previouslyScannedTable, isShowTableChangeAlert } = getState().applicationState;
  if (!tableDetail?.code || !previouslyScannedTable || isShowTableChangeAlert || tableDetail.isDeeplinkTable) return;
  const table = await dispatch(fetchTableDetail({ qrData: tableDetail.code }));
  if (table?.current_session) dispatch(setPreviouslyScannedTable({ data: null }));
};

const selectHasSession = (state: RootState) => Boolean(selectTableDetail(state)?.current_session);

/**
 * Returns true if the guest's table has a session. Tables with a shared bill always count, because other guests may
 * order first. Ignores the selected ordering mode, because home shows the table's bill in all modes.
 */
const selectMustPollTable = (state: RootState) => {
  const kind = selectTableDetail(state)?.ordering_mode?.restaurant_ordering_mode;
  return kind === FINE_DINE || (isTableService(kind) && selectHasSession(state));
};

/** Reloads the table again and again, because the staff may settle it at any moment. */
const pollTable =
  (isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(refreshNewTable());
    while (isCurrent() && selectMustPollTable(getState())) {
      await dispatch(debounceFetchTableDetail(isCurrent));
      await delay(selectHasSession(getState()) ? TABLE_PAUSE : LONG_PAUSE);
    }
  };

const pollOrders =
  (isCurrent: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectIsLoggedIn(getState())) return;
    let isFirst = true;
    let isAnswered = false;
    while (isCurrent()) {
      const hadOpenPayments = selectHasOpenCartPayments(getState());
      if (!isAnswered || hadOpenPayments || selectActiveOrders(getState()).length > 0) {
        [isAnswered] = await Promise.all([dispatch(fetchActiveOrders()), dispatch(checkOpenCartPayments({ isFirst }))]);
        // If the last paid cart has just become an order, the list of orders may not contain it yet.
        if (hadOpenPayments && !selectHasOpenCartPayments(getState())) isAnswered = await dispatch(fetchActiveOrders());
        isFirst = false;
      }
      await delay(isAnswered ? ORDERS_PAUSE : LONG_PAUSE);
    }
  };

/** Keeps the guest's table and live orders up to date while home is the current screen. */
export const useHomePolls = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const tableCode = useAppSelector((state) => selectTableDetail(state)?.code);
  // For a table from a link, this changes once the server has responded, because at first only its code is known.
  const mustPollTable = useAppSelector(selectMustPollTable);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const mode = useAppSelector(selectSelectedModeKey);
  const liveOrderModes = useAppSelector((state) => selectLiveOrderModes(state).join());
  // The guest may have ordered at any outlet. The list of outlets says which ordering modes to load orders for.
  const areModesLoading = useBriefLoading(!useAppSelector(selectHasWholeOutletList));

  const startPolling = useEffectEvent((loop: (isCurrent: () => boolean) => AppThunk<Promise<void>>) => {
    let isCurrent = true;
    dispatch(loop(() => isCurrent)).catch((error) => report('home:follow', error));
    return () => {
      isCurrent = false;
    };
  });
  useEffect(
    () => (isFocused ? startPolling(pollTable) : undefined),
    [isFocused, tableCode, mustPollTable, mode, isLoggedIn],
  );
  const canPollOrders = isFocused && !areModesLoading;
  useEffect(() => (canPollOrders ? startPolling(pollOrders) : undefined), [canPollOrders, liveOrderModes, isLoggedIn]);
};
