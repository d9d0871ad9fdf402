import type { RootState } from '../state';
import { appModalChanges, appModals, type AppModalPayloads, type AppModals } from './modals/appModals';
import { itemModalChanges, itemModals, type ItemModalPayloads, type ItemModals } from './modals/itemModals';
import { orderModalChanges, orderModals, type OrderModalPayloads, type OrderModals } from './modals/orderModals';
import { placeModalChanges, placeModals, type PlaceModalPayloads, type PlaceModals } from './modals/placeModals';
import { reducerOf } from './reducerOf';

/** Which sheets and pop-ups are open, and what they show. */
export interface UiModalsState extends AppModals, PlaceModals, ItemModals, OrderModals {}

export interface UiModalsPayloads extends AppModalPayloads, PlaceModalPayloads, ItemModalPayloads, OrderModalPayloads {}

export const initialState: UiModalsState = { ...appModals, ...placeModals, ...itemModals, ...orderModals };

export const storedKeys = [
  'isNativeForceUpdate',
  'storeVersion',
  'doNotShowTakeAwayInfoModal',
] as const satisfies readonly (keyof UiModalsState)[];

export const uiModalsState = reducerOf<UiModalsState, UiModalsPayloads>(
  initialState,
  { ...appModalChanges, ...placeModalChanges, ...itemModalChanges, ...orderModalChanges },
  (state, key, stored) => {
    if (!stored) return state;
    if (key === 'uiModalsState') return { ...state, ...stored };
    // Whoever left developer mode on finds its settings open at the next start.
    if (key === 'applicationState')
      return { ...state, isVisibleAppDevelopmentSettingModal: Boolean(stored.isDeveloperMode) };
    return state;
  },
);

export const selectIsUpdateForced = (state: RootState) => state.uiModalsState.isNativeForceUpdate;
export const selectModals = (state: RootState) => state.uiModalsState;
/** Names the control of the cart whose change is being sent; empty when none is. */
export const selectBusyKey = (state: RootState) => state.uiModalsState.itemIdToUpdate;
export const selectCoupledOfferItems = (state: RootState) => state.uiModalsState.coupledOfferItems;
