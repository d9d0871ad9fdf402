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
