import { useSyncExternalStore } from 'react';
import { onEachMinute } from '@/shell/useNow';
import { store } from '@/store/store';
import { readServiceState } from '../selectors/readServiceState';

const listen = (onChange: () => void) => {
  const stops = [store.subscribe(onChange), onEachMinute(onChange)];
  return () => stops.forEach((stop) => stop());
};

/** Returns a string, so that cards only render again when the outlet or ordering mode opens or closes. */
export const useServiceState = () => useSyncExternalStore(listen, () => readServiceState(store.getState()));
