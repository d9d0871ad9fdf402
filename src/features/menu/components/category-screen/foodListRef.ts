interface Place {
  index: number;
  animated?: boolean;
  /** 0 brings it to the top of the list, 1 to the bottom. */
  viewPosition?: number;
  viewOffset?: number;
}

interface FoodListHandle {
  scrollToSection(place: Place): void;
  scrollToIndex(place: Place): void;
  scrollToOffset(place: { offset: number; animated?: boolean }): void;
}

/** The dishes of the open category, while they are shown. */
export const foodListRef: { current: FoodListHandle | null } = { current: null };
