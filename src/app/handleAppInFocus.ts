import { isPaymentOpen } from '@/engage/updates/isPaymentOpen';
import { fetchHomeScreenApis } from '@/features/outlets/actions/fetchHomeScreenApis';
import { appRestart } from '@/platform/appRestart';
import type { PhoneAppState } from '@/platform/appState.types';
import { broughtInAtRef } from '@/shell/launchRefs';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { store } from '@/store/store';

const longAbsence = 5 * 60_000;

/** After a long absence the app starts anew: outlet, menu and prices may be others by then. */
const startAnew = (absentSince: number) => {
  if (isPaymentOpen()) return;
  // A link or message that brought the guest back has opened its screen: a restart would lose it.
  if (broughtInAtRef.current >= absentSince) void store.dispatch(fetchHomeScreenApis());
  else appRestart.restart();
};

export const handleAppInFocus = (state: PhoneAppState) => {
  if (state === 'background') store.dispatch(setFetchOutletListTimeOut(Date.now()));
  const { outletFetchTimeOut } = store.getState().applicationState;
  if (state !== 'active' || !outletFetchTimeOut || !selectIsFirstRunOver(store.getState())) return;
  store.dispatch(setFetchOutletListTimeOut(null));
  if (Date.now() >= outletFetchTimeOut + longAbsence) setTimeout(startAnew, 1500, outletFetchTimeOut);
};
