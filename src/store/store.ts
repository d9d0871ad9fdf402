import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { withMigration } from './migration';
import { persist } from './persistence';
import { applicationState, storedKeys as applicationKeys } from './slices/applicationState';
import { cartState, storedKeys as cartKeys } from './slices/cartState';
import { categoriesState } from './slices/categoriesState';
import { ledgerState, storedKeys as ledgerKeys } from './slices/ledgerState';
import { locationState, storedKeys as locationKeys } from './slices/locationState';
import { offersBannersState } from './slices/offersBannersState';
import { offerState } from './slices/offerState';
import { orderState, storedKeys as orderKeys } from './slices/orderState';
import { paymentState } from './slices/paymentState';
import { searchState } from './slices/searchState';
import { storedKeys as modalKeys, uiModalsState } from './slices/uiModalsState';
import { storedKeys as userKeys, userState } from './slices/userState';

const reducer = withMigration(
  combineReducers({
    userState,
    applicationState,
    cartState,
    locationState,
    uiModalsState,
    offersBannersState,
    categoriesState,
    offerState,
    paymentState,
    orderState,
    ledgerState,
    searchState,
  }),
);

/** Skipped by Redux's development checks, because they are too large or contain functions. */
const uncheckedPaths = [
  'applicationState.menu',
  'categoriesState',
  'searchState',
  'cartState.upSellingItems',
  'uiModalsState.functionToUpdateCart',
  'paymentState.paymentMethodData',
];

export const store = configureStore({
  reducer,
  middleware: (defaults) =>
    defaults({
      immutableCheck: { ignoredPaths: uncheckedPaths },
      serializableCheck: {
        ignoredPaths: uncheckedPaths,
        ignoredActions: [
          'FETCH_MENU_COMPLETE',
          'FETCH_CATEGORY_LIST_COMPLETE',
          'FETCH_CATEGORY_DETAIL_COMPLETE',
          'SEARCH_COMPLETE',
          'SET_PAYMENT_METHOD_DATA',
        ],
        ignoredActionPaths: ['payload.functionToUpdateCart'],
      },
    }),
});

export const persistor = persist(store, {
  userState: userKeys,
  applicationState: applicationKeys,
  cartState: cartKeys,
  locationState: locationKeys,
  uiModalsState: modalKeys,
  orderState: orderKeys,
  ledgerState: ledgerKeys,
});
