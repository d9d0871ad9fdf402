import type { RootState } from '../state';
import { appModalChanges, type AppModalPayloads, type AppModals, appModals } from './modals/appModals';
import { itemModalChanges, type ItemModalPayloads, type ItemModals, itemModals } from './modals/itemModals';
import {
  locationModalChanges,
  type LocationModalPayloads,
  type LocationModals,
  locationModals,
} from './modals/locationModals';
import { orderModalChanges, type OrderModalPayloads, type OrderModals, orderModals } from './modals/orderModals';
import { reducerOf } from './reducerOf';

/** Which sheets and pop-ups are open, and what they show. */
export interface UiModalsState extends AppModals, LocationModals, ItemModals, OrderModals {}

export interface UiModalsPayloads
  extends AppModalPayloads, LocationModalPayloads, ItemModalPayloads, OrderModalPayloads {}

export const initialState: UiModalsState = { ...appModals, ...locationModals, ...itemModals, ...orderModals };

export const storedKeys = [
  'isNativeForceUpdate',
  'storeVersion',
  'doNotShowTakeAwayInfoModal',
] as const satisfies readonly (keyof UiModalsState)[];

export const uiModalsState = reducerOf<UiModalsState, UiModalsPayloads>(
  initialState,
  { ...appModalChanges, ...locationModalChanges, ...itemModalChanges, ...orderModalChanges },
  (state, key, stored) => {
    if (!stored) return state;
    if (key === 'uiModalsState') return { ...state, ...stored };
    // If developer mode is still on, open its settings at launch.
    if (key === 'applicationState')
      return { ...state, isVisibleAppDevelopmentSettingModal: Boolean(stored.isDeveloperMode) };
    return state;
  },
);

export const selectIsUpdateForced = (state: RootState) => state.uiModalsState.isNativeForceUpdate;
export const selectModals = (state: RootState) => state.uiModalsState;
/**
 * Identifies the cart control, or the whole cart, that is busy while a change is being sent. Empty if nothing is busy.
 */
export const selectBusyKey = (state: RootState) => state.uiModalsState.itemIdToUpdate;
export const selectCoupledOfferItems = (state: RootState) => state.uiModalsState.coupledOfferItems;
