import { appRestart } from '@/platform/appRestart';
import { keyValueStore } from '@/platform/keyValueStore';
import { fbDeepLinkTable, type Tapped, tappedRef } from '@/shell/launchRefs';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { setDeliveryAddress } from '@/store/setters/location';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { type DeliveryAddress, selectDeliveryAddress } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { readTableCode } from './links/readLink';
import { isRestartUnsafe } from './updates/isRestartUnsafe';

const longAbsence = 5 * 60_000;

/** After a long absence outlet, menu and prices may be others: the app starts anew before the guest goes on. */
export const isStartDue = () => {
  const state = store.getState();
  const { outletFetchTimeOut: leftAt } = state.applicationState;
  const isLongAgo = Boolean(leftAt) && Date.now() >= Number(leftAt) + longAbsence;
  return isLongAgo && selectIsFirstRunOver(state) && !isRestartUnsafe();
};

const storageKey = 'tapped';

interface Kept extends Tapped {
  /** Chosen for the cart that the link or message may open. */
  deliveryAddress: DeliveryAddress | null;
}

/** The start that follows opens what has brought the guest back, as if that had started the app. */
export const startAnewWith = async (tapped: Tapped) => {
  // Otherwise the restart that is due could come before the text is stored.
  store.dispatch(setFetchOutletListTimeOut(null));
  const kept: Kept = { ...tapped, deliveryAddress: selectDeliveryAddress(store.getState()) };
  await keyValueStore.write(storageKey, JSON.stringify(kept)).catch(() => undefined);
  appRestart.restart();
};

/** To be called at each start, when the stored state is back and no outlet is chosen yet. */
export const recallTapped = async () => {
  const text = await keyValueStore.read(storageKey).catch(() => null);
  if (!text) return;
  void keyValueStore.remove(storageKey).catch(() => undefined);
  const { deliveryAddress, ...tapped } = JSON.parse(text) as Kept;
  tappedRef.current = tapped;
  if (tapped.url) fbDeepLinkTable.current = readTableCode(tapped.url);
  if (!fbDeepLinkTable.current) store.dispatch(setDeliveryAddress(deliveryAddress));
};
