import { isSameId } from '@/constants/serverValues';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { ServerId } from '@/constants/records/values';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setScrollToCategoryItemId } from '@/store/setters/categories';
import type { AppThunk } from '@/store/thunk';
import type { CategoryRow } from '../../rules/categoryRows';

const HIGHLIGHT_TIME = 2000;
/** The header's strip of sections lies over the upper end of the list. */
const ROOM_ABOVE = 70;

const forgetTarget =
  (itemId: ServerId): AppThunk =>
  (dispatch, getState) => {
    if (getState().categoriesState.scrollToItemId === itemId) dispatch(setScrollToCategoryItemId(null));
  };

/** Brings the dish that the guest has chosen elsewhere into view. Returns what the list calls once it is drawn. */
export const useScrollTarget = (list: RefObject<FlashListRef<CategoryRow> | null>, rows: CategoryRow[]) => {
  const dispatch = useAppDispatch();
  const itemId = useAppSelector((state) => state.categoriesState.scrollToItemId);
  const [isDrawn, setIsDrawn] = useState(false);

  const show = useEffectEvent(() => {
    const index = rows.findIndex((row) => row.kind === 'dish' && isSameId(row.foodItem.id, itemId));
    if (itemId === null || index < 0) return;
    void list.current?.scrollToIndex({ index, animated: true, viewOffset: -ROOM_ABOVE });
    // Goes on when the guest leaves: the dish would stand out again days later.
    setTimeout(() => dispatch(forgetTarget(itemId)), HIGHLIGHT_TIME);
  });
  useEffect(() => {
    if (isDrawn) show();
  }, [isDrawn, itemId]);

  return () => setIsDrawn(true);
};
