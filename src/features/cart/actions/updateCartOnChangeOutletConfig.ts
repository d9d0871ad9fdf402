import type { OrderingModeKey } from '@/constants/records/outlet';
import { comesLater } from '@/shell/comesLater';

export const updateCartOnChangeOutletConfig = comesLater<[{ orderingMode?: OrderingModeKey }?]>(undefined);
