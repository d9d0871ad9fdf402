import type { ServerId } from '@/constants/records/values';
import type { RootState } from '@/store/state';

/** A category in which two dishes are bought for the price of one. */
export const selectIsBogoCategory = (state: RootState, categoryId?: ServerId | null) =>
  Boolean(categoryId) && String(categoryId) in state.applicationState.bogoWithViewCategoryIds;
