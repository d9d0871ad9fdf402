import type { OrderingModeKey } from '@/constants/records/outlet';
import { comesLater } from '@/shell/comesLater';

interface ActiveOrdersOptions {
  doNotCheckCartIdForOrder?: boolean;
  selectedDeliveryConfig?: OrderingModeKey;
}

export const fetchActiveOrders = comesLater<[ActiveOrdersOptions?]>(undefined);
