import { appRestart } from '@/platform/appRestart';
import { keyValueStore } from '@/platform/keyValueStore';
import { fbDeepLinkTable, tapBeforeRestartRef, type Tapped } from '@/shell/launchRefs';
import { setFetchOutletListTimeOut } from '@/store/setters/application';
import { setDeliveryAddress } from '@/store/setters/location';
import { selectIsFirstRunOver } from '@/store/slices/applicationState';
import { type DeliveryAddress, selectDeliveryAddress } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { readTableCode } from '../rules/readLink';
import { isRestartUnsafe } from './isRestartUnsafe';

const longAbsence = 5 * 60_000;

/**
 * True after a long absence, because the outlet, menu and prices may have changed. Always false during the first run
 * and while the guest is paying.
 */
export const mustRestartAfterAbsence = () => {
  const state = store.getState();
  const { outletFetchTimeOut: leftAt } = state.applicationState;
  const isLongAgo = Boolean(leftAt) && Date.now() >= Number(leftAt) + longAbsence;
  return isLongAgo && selectIsFirstRunOver(state) && !isRestartUnsafe();
};

const storageKey = 'tapped';

interface StoredTap extends Tapped {
  /** The link or message may open the cart, which needs its delivery address. */
  deliveryAddress: DeliveryAddress | null;
}

/** Restarts the app, which then opens the tapped link or message as if the tap had launched the app. */
export const restartAndOpen = async (tapped: Tapped) => {
  // Keep `handleAppInFocus` from restarting the app before the tap is stored.
  store.dispatch(setFetchOutletListTimeOut(null));
  const stored: StoredTap = { ...tapped, deliveryAddress: selectDeliveryAddress(store.getState()) };
  await keyValueStore.write(storageKey, JSON.stringify(stored)).catch(() => undefined);
  appRestart.restart();
};

/**
 * Restores what the guest had tapped before a restart. Call this at every launch, after the stored state has been
 * restored and before an outlet is selected.
 */
export const restoreTapBeforeRestart = async () => {
  const text = await keyValueStore.read(storageKey).catch(() => null);
  if (!text) return;
  void keyValueStore.remove(storageKey).catch(() => undefined);
  const { deliveryAddress, ...tapped } = JSON.parse(text) as StoredTap;
  tapBeforeRestartRef.current = tapped;
  if (tapped.url) fbDeepLinkTable.current = readTableCode(tapped.url);
  // At a table, the guest doesn't need an address.
  if (!fbDeepLinkTable.current) store.dispatch(setDeliveryAddress(deliveryAddress));
};
