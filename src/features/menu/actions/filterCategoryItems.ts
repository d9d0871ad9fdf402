import type { ServerId } from '@/constants/records/values';
import { comesLater } from '@/shell/comesLater';

interface CategoryItemsOptions {
  categoryId: ServerId;
  resetNavigationStateOnError?: boolean;
}

export const filterCategoryItems = comesLater<[CategoryItemsOptions]>(undefined);
