import type { ApplicationPayloads, ApplicationState } from './slices/applicationState';
import type { CartPayloads, CartState } from './slices/cartState';
import type { CategoriesPayloads, CategoriesState } from './slices/categoriesState';
import type { LedgerPayloads, LedgerState } from './slices/ledgerState';
import type { LocationPayloads, LocationState } from './slices/locationState';
import type { OffersBannersPayloads, OffersBannersState } from './slices/offersBannersState';
import type { OfferPayloads, OfferState } from './slices/offerState';
import type { OrderPayloads, OrderState } from './slices/orderState';
import type { PaymentPayloads, PaymentState } from './slices/paymentState';
import type { SearchPayloads, SearchState } from './slices/searchState';
import type { UiModalsPayloads, UiModalsState } from './slices/uiModalsState';
import type { UserPayloads, UserState } from './slices/userState';

export interface RootState {
  userState: UserState;
  applicationState: ApplicationState;
  cartState: CartState;
  locationState: LocationState;
  uiModalsState: UiModalsState;
  offersBannersState: OffersBannersState;
  categoriesState: CategoriesState;
  offerState: OfferState;
  paymentState: PaymentState;
  orderState: OrderState;
  ledgerState: LedgerState;
  searchState: SearchState;
}

/** The payload of each action type. */
export interface Payloads
  extends
    ApplicationPayloads,
    UserPayloads,
    CartPayloads,
    LocationPayloads,
    UiModalsPayloads,
    OffersBannersPayloads,
    CategoriesPayloads,
    OfferPayloads,
    PaymentPayloads,
    OrderPayloads,
    LedgerPayloads,
    SearchPayloads {}
