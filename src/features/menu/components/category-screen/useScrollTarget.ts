import { isSameId } from '@/constants/serverValues';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { ServerId } from '@/constants/records/values';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setScrollToCategoryItemId } from '@/store/setters/categories';
import type { AppThunk } from '@/store/thunk';
import type { CategoryRow } from '../../rules/categoryRows';

const HIGHLIGHT_TIME = 2000;
/** Keeps the dish clear of the section chips, which are pinned over the top of the list. */
const ROOM_ABOVE = 70;

const forgetTarget =
  (itemId: ServerId): AppThunk =>
  (dispatch, getState) => {
    if (getState().categoriesState.scrollToItemId === itemId) dispatch(setScrollToCategoryItemId(null));
  };

/** Scrolls to the dish that the guest has chosen in the search results. Returns the list's `onLoad` handler. */
export const useScrollTarget = (list: RefObject<FlashListRef<CategoryRow> | null>, rows: CategoryRow[]) => {
  const dispatch = useAppDispatch();
  const itemId = useAppSelector((state) => state.categoriesState.scrollToItemId);
  const [isLoaded, setIsLoaded] = useState(false);

  const show = useEffectEvent(() => {
    const index = rows.findIndex((row) => row.kind === 'dish' && isSameId(row.foodItem.id, itemId));
    if (itemId === null || index < 0) return;
    void list.current?.scrollToIndex({ index, animated: true, viewOffset: -ROOM_ABOVE });
    // Don't stop this timer when the guest leaves, or the dish would be highlighted again on their next visit.
    setTimeout(() => dispatch(forgetTarget(itemId)), HIGHLIGHT_TIME);
  });
  useEffect(() => {
    if (isLoaded) show();
  }, [isLoaded, itemId]);

  return () => setIsLoaded(true);
};
