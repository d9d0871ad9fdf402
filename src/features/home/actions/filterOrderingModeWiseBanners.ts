import type { OrderingModeKey } from '@/constants/records/outlet';
import { comesLater } from '@/shell/comesLater';

export const filterOrderingModeWiseBanners = comesLater<[{ selectedDeliveryConfig?: OrderingModeKey }?]>(undefined);
