import { report } from '@/api/report';
import { DELIVERY_MODE } from '@/constants/appConstants';
import type { RootState } from '@/store/state';

/** Reports deliveries without a saved address, which shouldn't happen. The server decides whether to accept them. */
export const reportMissingAddress = (tag: string, { applicationState, cartState, locationState }: RootState) => {
  const { selectedDeliveryConfig: mode } = applicationState;
  if (mode !== DELIVERY_MODE || locationState.deliveryAddress?.customer_address_id) return;
  report(tag, new Error('address_error_on_create_order'), { mode, cartId: cartState.cartId });
};
