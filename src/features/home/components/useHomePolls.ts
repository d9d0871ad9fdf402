import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { report } from '@/api/report';
import { selectLiveOrderModes } from '@/features/orders/selectors/selectLiveOrderModes';
import { selectHasWholeOutletList } from '@/features/outlets/selectors/selectHasWholeOutletList';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSelectedModeKey, selectTableDetail } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';
import { pollOrders } from '../actions/pollOrders';
import { pollTable } from '../actions/pollTable';
import { selectMustPollTable } from '../selectors/selectMustPollTable';

interface PollOptions {
  isOn: boolean;
  /** A poll ends by itself if there is nothing to ask for. It starts again when one of these values changes. */
  restartOnChangeOf: unknown[];
}

const usePoll = (
  poll: (isCurrent: () => boolean) => AppThunk<Promise<void>>,
  { isOn, restartOnChangeOf }: PollOptions,
) => {
  const dispatch = useAppDispatch();
  const restartKey = restartOnChangeOf.join();
  useEffect(() => {
    if (!isOn) return;
    let isCurrent = true;
    dispatch(poll(() => isCurrent)).catch((error) => report('home:follow', error));
    return () => {
      isCurrent = false;
    };
  }, [dispatch, poll, isOn, restartKey]);
};

/** Keeps the guest's table and live orders up to date while home is the current screen. */
export const useHomePolls = () => {
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const mode = useAppSelector(selectSelectedModeKey);
  const tableCode = useAppSelector((state) => selectTableDetail(state)?.code);
  // For a table from a link, only the code is known at first. This value may change once the server has responded.
  const mustPollTable = useAppSelector(selectMustPollTable);
  usePoll(pollTable, { isOn: isFocused, restartOnChangeOf: [isLoggedIn, mode, tableCode, mustPollTable] });

  // The guest may have ordered at any outlet. The list of outlets says which ordering modes to load orders for.
  const areModesLoading = useBriefLoading(!useAppSelector(selectHasWholeOutletList));
  const liveOrderModes = useAppSelector((state) => selectLiveOrderModes(state).join());
  usePoll(pollOrders, { isOn: isFocused && !areModesLoading, restartOnChangeOf: [isLoggedIn, liveOrderModes] });
};
