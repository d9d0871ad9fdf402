import type { OrderingModeKey, OrderingModeTabs, Outlet } from '@/constants/records/outlet';
import { comesLater } from '@/shell/comesLater';

interface BannerListOptions {
  selectedOutLet?: Outlet;
  selectedDeliveryConfig?: OrderingModeKey;
  activeOrderingModesAsKeyValues?: OrderingModeTabs;
}

export const fetchBannerList = comesLater<[BannerListOptions?]>(undefined);
