import { FlashList, type FlashListProps, type FlashListRef, type ViewToken } from '@shopify/flash-list';
import { type Ref, type RefObject, useEffect, useRef } from 'react';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MenuItemView, SubCategoryView } from '@/constants/records/menuViews';
import { getTimingAvailability } from '@/features/outlets/rules/formatTimingAvailability';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setHeader } from '@/store/setters/application';
import { selectLanguageId, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { type CategoryRow, categoryRows } from '../../rules/categoryRows';
import { checkIsItemIsNotAvailableWhenOutletIsOn } from '../../rules/checkIsItemIsNotAvailableWhenOutletIsOn';
import { useServiceState } from '../useServiceState';
import { HEADER_HEIGHT } from './CategoryDetailHeader';
import { FoodListRow } from './FoodListRow';
import { foodListRef } from './foodListRef';
import type { ScrollOffset } from './scrollProgress';
import { STRIP_HEIGHT } from './SubcategoryScrollView';
import { useScrollTarget } from './useScrollTarget';

type ListProps = FlashListProps<CategoryRow> & { ref?: Ref<FlashListRef<CategoryRow>> };

interface FoodListProps {
  yScrollOffset: ScrollOffset;
}

// `createAnimatedComponent` loses the type of the rows.
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as React.ComponentType<ListProps>;

const keyOf = ({ key }: CategoryRow) => key;
/**
 * The list reuses rows of the same type. Dishes without a picture have their own, because converting one kind into the
 * other is slow.
 */
const typeOf = (row: CategoryRow) => (row.kind === 'dish' && row.foodItem.image_url ? 'picture' : row.kind);

/**
 * A row counts as visible once it covers a tenth of the list or is fully visible. On short phones, the threshold is
 * higher, because the pinned section chips cover more than a tenth.
 */
const useViewability = () => {
  const { height } = useSafeAreaFrame();
  const listHeight = height - useSafeAreaInsets().top - HEADER_HEIGHT;
  return { viewAreaCoveragePercentThreshold: Math.max(10, (100 * STRIP_HEIGHT) / listHeight) };
};

const sectionIndexOf = (row: CategoryRow) => ('sectionIndex' in row ? row.sectionIndex : undefined);

/** Only updates the store when another section reaches the top, not on every scroll. */
const updateTopSection =
  (rows: ViewToken<CategoryRow>[], sections: SubCategoryView[]): AppThunk =>
  (dispatch, getState) => {
    const { applicationState, categoriesState } = getState();
    // A list that has just been replaced may still report its rows.
    if (sections.length < 2 || sections !== categoriesState.subCategoryItems) return;
    const topIndex = rows.map(({ item }) => sectionIndexOf(item)).find((index) => index !== undefined);
    const topSection = topIndex === undefined ? undefined : sections[topIndex];
    const title = topSection?.translation?.[applicationState.languageId]?.title ?? '';
    if (title !== applicationState.currentHeader) dispatch(setHeader(title));
  };

/**
 * Returns a function that is true for dishes that won't be available yet when the closed outlet opens. Categories
 * without sections list them last.
 */
const useIsLaterThanOutlet = () => {
  const outlet = useAppSelector(selectSelectedOutlet);
  const isOutletOff = useServiceState() === 'outlet off';
  const outletTimingAvailability = isOutletOff ? getTimingAvailability(outlet ?? {}) : undefined;
  return (foodItem: MenuItemView) =>
    Boolean(
      outletTimingAvailability &&
      checkIsItemIsNotAvailableWhenOutletIsOn({ outletTimingAvailability, foodItem, isOutletOff }),
    );
};

/** Lets the section chips scroll the list through `foodListRef`. */
const useFoodListRef = (list: RefObject<FlashListRef<CategoryRow> | null>, rows: CategoryRow[]) => {
  useEffect(() => {
    foodListRef.current = {
      scrollToSection: ({ index: sectionIndex, viewOffset = 0, ...options }) => {
        const index = rows.findIndex((row) => sectionIndexOf(row) === sectionIndex);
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

export const FoodList = ({ yScrollOffset }: FoodListProps) => {
  const dispatch = useAppDispatch();
  const list = useRef<FlashListRef<CategoryRow>>(null);
  const categoryItems = useAppSelector((state) => state.categoriesState.categoryItems);
  const subCategoryItems = useAppSelector((state) => state.categoriesState.subCategoryItems);
  const firstTitle = useAppSelector(
    (state) => subCategoryItems[0]?.translation?.[selectLanguageId(state)]?.title ?? '',
  );
  const isLaterThanOutlet = useIsLaterThanOutlet();
  const rows = categoryRows({ categoryItems, subCategoryItems, isLaterThanOutlet });
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => yScrollOffset.set(contentOffset.y));
  const onLoad = useScrollTarget(list, rows);
  const viewabilityConfig = useViewability();

  // Depends on the title, not on the sections, because refreshed dishes must not reset the selected section.
  const hasSections = subCategoryItems.length > 1;
  useEffect(() => {
    if (hasSections) dispatch(setHeader(firstTitle));
  }, [dispatch, firstTitle, hasSections]);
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
      onViewableItemsChanged={({ viewableItems }) => dispatch(updateTopSection(viewableItems, subCategoryItems))}
      viewabilityConfig={viewabilityConfig}
      decelerationRate={DECELERATION_RATE}
      showsVerticalScrollIndicator={false}
    />
  );
};
