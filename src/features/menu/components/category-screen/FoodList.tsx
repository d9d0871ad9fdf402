import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useRef } from 'react';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { getTimingAvailability } from '@/features/outlets/rules/formatTimingAvailability';
import { useAppSelector } from '@/store/hooks';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { type CategoryRow, categoryRows } from '../../rules/categoryRows';
import { useServiceState } from '../useServiceState';
import { FoodListRow } from './FoodListRow';
import { useFoodListRef } from './foodListRef';
import type { ScrollOffset } from './scrollProgress';
import { useScrollTarget } from './useScrollTarget';
import { useTopSection } from './useTopSection';

type ListProps = FlashListProps<CategoryRow> & { ref?: Ref<FlashListRef<CategoryRow>> };

// `createAnimatedComponent` loses the type of the rows.
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as React.ComponentType<ListProps>;

const keyOf = ({ key }: CategoryRow) => key;
/**
 * The list reuses rows of the same type. Dishes with and without a picture have different types, because turning one
 * kind of row into the other is slow.
 */
const typeOf = (row: CategoryRow) => (row.kind === 'dish' && row.foodItem.image_url ? 'picture' : row.kind);

/**
 * When the closed outlet opens next. `undefined` while it is open, because the whole list would otherwise be rebuilt
 * each time the outlet is refreshed.
 */
const useNextOpening = () => {
  const outlet = useAppSelector(selectSelectedOutlet);
  const isOutletOff = useServiceState() === 'outlet off';
  return isOutletOff ? getTimingAvailability(outlet ?? {}) : undefined;
};

/** The open category, from its title to the footer. Its scroll position is written to `yScrollOffset`. */
export const FoodList = ({ yScrollOffset }: { yScrollOffset: ScrollOffset }) => {
  const list = useRef<FlashListRef<CategoryRow>>(null);
  const categoryItems = useAppSelector((state) => state.categoriesState.categoryItems);
  const subCategoryItems = useAppSelector((state) => state.categoriesState.subCategoryItems);
  const nextOpening = useNextOpening();
  const rows = categoryRows({ categoryItems, subCategoryItems, nextOpening });

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => yScrollOffset.set(contentOffset.y));
  const { viewabilityConfig, onViewableItemsChanged } = useTopSection(subCategoryItems);
  const onLoad = useScrollTarget(list, rows);
  useFoodListRef(list, rows);

  return (
    <AnimatedList
      ref={list}
      data={rows}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={({ item }) => <FoodListRow row={item} yScrollOffset={yScrollOffset} />}
      onScroll={onScroll}
      onLoad={onLoad}
      scrollEventThrottle={16}
      onViewableItemsChanged={onViewableItemsChanged}
      viewabilityConfig={viewabilityConfig}
      decelerationRate={DECELERATION_RATE}
      showsVerticalScrollIndicator={false}
    />
  );
};
