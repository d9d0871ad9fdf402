import type { OrderingModeKey, OrderingModeTabs } from '@/constants/records/outlet';
import { comesLater } from '@/shell/comesLater';

interface CategoryListOptions {
  orderingMode?: OrderingModeKey;
  activeOrderingModesAsKeyValues?: OrderingModeTabs;
}

export const filterCategoriesAndUpSellingItems = comesLater<[CategoryListOptions?]>(undefined);
