import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect } from 'react';
import type { CategoryRow } from '../../rules/categoryRows';

interface ScrollTarget {
  index: number;
  animated?: boolean;
  /** 0 scrolls the row to the top of the list, 1 to the bottom. */
  viewPosition?: number;
  viewOffset?: number;
}

interface FoodListHandle {
  scrollToSection(target: ScrollTarget): void;
  scrollToIndex(target: ScrollTarget): void;
  scrollToOffset(target: { offset: number; animated?: boolean }): void;
}

/** Scrolls the open category's list. `null` while there is no list. */
export const foodListRef: { current: FoodListHandle | null } = { current: null };

/** Makes a list available through `foodListRef`, so that the section chips can scroll it. */
export const useFoodListRef = (list: RefObject<FlashListRef<CategoryRow> | null>, rows: CategoryRow[]) => {
  useEffect(() => {
    foodListRef.current = {
      scrollToSection: ({ index: sectionIndex, viewOffset = 0, ...options }) => {
        const index = rows.findIndex((row) => row.sectionIndex === sectionIndex);
        // FlashList's offset has the opposite sign.
        if (index >= 0) void list.current?.scrollToIndex({ ...options, index, viewOffset: -viewOffset });
      },
      scrollToIndex: (target) => void list.current?.scrollToIndex(target),
      scrollToOffset: (target) => list.current?.scrollToOffset(target),
    };
    return () => {
      foodListRef.current = null;
    };
  }, [list, rows]);
};
