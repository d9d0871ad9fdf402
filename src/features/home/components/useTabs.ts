import type { TabName } from '@/shell/routes';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useHasBeen } from '@/shell/useHasBeen';
import { useAppSelector } from '@/store/hooks';
import { selectIsOnline } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';

const selectHasOffers = ({ applicationState: state }: RootState) =>
  Boolean(state.isVisibleOffersTab || state.isVisibleVouchers);
const selectHasBillPayment = ({ applicationState: state }: RootState) =>
  Boolean(state.selectedOutLet?.settings?.is_bill_payment_enabled);

/** False until the phone has reported whether it is connected. */
const selectIsOffline = (state: RootState) =>
  state.applicationState.is_app_connected_to_internet !== undefined && !selectIsOnline(state);

const selectAreOffersLoading = ({ applicationState: state }: RootState) =>
  Boolean(state.selectedOutLet) && !state.isOffersTabFetchingDone;

/** True while it isn't known which tabs there are. Always false offline, because the phone can't find out. */
const selectAreTabsLoading = (state: RootState) => {
  const { isLoadingRestaurantSettings, isLoadingNearestOutLet } = state.applicationState;
  if (selectIsOffline(state)) return false;
  return Boolean(isLoadingRestaurantSettings || isLoadingNearestOutLet) || selectAreOffersLoading(state);
};

/** True while offers are loading and none are known yet. */
const selectMayGetOffers = (state: RootState) =>
  !selectIsOffline(state) && selectAreOffersLoading(state) && !state.applicationState.orderingModeWiseOffersCount;

/**
 * The tabs that the outlet uses, in order. `undefined` while they load for the first time, but only briefly. A `gap`
 * keeps the place of the offers tab free while it may still appear, so that "pay" won't move under the guest's finger.
 */
export const useTabs = (): (TabName | 'gap')[] | undefined => {
  const hasOffers = useAppSelector(selectHasOffers);
  const mayGetOffers = useAppSelector(selectMayGetOffers);
  const hasBillPayment = useAppSelector(selectHasBillPayment);
  const areTabsLoading = useAppSelector(selectAreTabsLoading);
  const isWaiting = useBriefLoading(areTabsLoading);
  // Once the tabs have been shown, they stay visible while they are reloaded.
  const isReady = useHasBeen(!isWaiting);

  if (!isReady) return undefined;
  if (!hasBillPayment) return hasOffers ? ['home', 'offers'] : ['home'];
  if (hasOffers) return ['home', 'offers', 'pay'];
  return mayGetOffers ? ['home', 'gap', 'pay'] : ['home', 'pay'];
};
