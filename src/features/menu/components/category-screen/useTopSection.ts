import type { ViewToken } from '@shopify/flash-list';
import { useEffect } from 'react';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { SubCategoryView } from '@/constants/records/menuViews';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setHeader } from '@/store/setters/application';
import { selectLanguageId } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import type { CategoryRow } from '../../rules/categoryRows';
import { HEADER_HEIGHT } from './CategoryDetailHeader';
import { STRIP_HEIGHT } from './SubcategoryScrollView';

/**
 * A row counts as visible once it covers a tenth of the list or is fully visible. On short phones, the threshold is
 * higher, because the pinned section chips cover more than a tenth.
 */
const useViewability = () => {
  const { height } = useSafeAreaFrame();
  const listHeight = height - useSafeAreaInsets().top - HEADER_HEIGHT;
  return { viewAreaCoveragePercentThreshold: Math.max(10, (100 * STRIP_HEIGHT) / listHeight) };
};

/** Only updates the store when another section reaches the top, not on every scroll. */
const updateTopSection =
  (visibleRows: ViewToken<CategoryRow>[], sections: SubCategoryView[]): AppThunk =>
  (dispatch, getState) => {
    const { applicationState, categoriesState } = getState();
    // A list that has just been replaced may still report its rows.
    if (sections.length < 2 || sections !== categoriesState.subCategoryItems) return;
    const topIndex = visibleRows.find(({ item }) => item.sectionIndex !== undefined)?.item.sectionIndex;
    const topSection = topIndex === undefined ? undefined : sections[topIndex];
    const title = topSection?.translation?.[applicationState.languageId]?.title ?? '';
    if (title !== applicationState.currentHeader) dispatch(setHeader(title));
  };

/**
 * Stores the title of the section at the top of the list, whose chip is then selected. Returns the props with which the
 * list reports the rows that are visible.
 */
export const useTopSection = (sections: SubCategoryView[]) => {
  const dispatch = useAppDispatch();
  const viewabilityConfig = useViewability();
  const firstTitle = useAppSelector((state) => sections[0]?.translation?.[selectLanguageId(state)]?.title ?? '');
  const hasChips = sections.length > 1;

  // Depends on the title, not on the sections, because refreshed dishes must not reset the selected chip.
  useEffect(() => {
    if (hasChips) dispatch(setHeader(firstTitle));
  }, [dispatch, firstTitle, hasChips]);

  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken<CategoryRow>[] }) =>
    dispatch(updateTopSection(viewableItems, sections));
  return { viewabilityConfig, onViewableItemsChanged };
};
