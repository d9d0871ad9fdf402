import { readServiceState } from '@/features/menu/selectors/readServiceState';
import {
  selectModeKeyToOrderIn,
  selectModeToOrderIn,
  selectSelectedOutlet,
  selectTableDetail,
} from '@/store/slices/applicationState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import type { RootState } from '@/store/state';
import type { CheckoutSituation } from '../rules/checkout';

export const readSituation = (state: RootState): CheckoutSituation => ({
  cart: state.cartState,
  service: readServiceState(state),
  outlet: selectSelectedOutlet(state),
  modeKey: selectModeKeyToOrderIn(state),
  mode: selectModeToOrderIn(state),
  table: selectTableDetail(state),
  deliveryAddress: selectDeliveryAddress(state),
});
