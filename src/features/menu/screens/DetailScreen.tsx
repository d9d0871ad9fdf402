import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useSharedValue } from 'react-native-reanimated';
import { CoupledOfferModal } from '@/features/offers/components/CoupledOfferModal';
import { useAppSelector } from '@/store/hooks';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { CategoryDetailHeader } from '../components/category-screen/CategoryDetailHeader';
import { CategoryMenuButton } from '../components/category-screen/CategoryMenuButton';
import { FoodList } from '../components/category-screen/FoodList';
import { CategoryDetailSkeleton, CategoryDetailStaticSkeleton } from '../components/category-screen/skeletons';
import { useCategoryVisit } from '../components/category-screen/useCategoryVisit';
import { useHasMovedIn } from '../components/category-screen/useHasMovedIn';
import { useVisits } from '../components/category-screen/useVisits';
import { useEndOfAdded } from '../components/useEndOfAdded';
import { useMenuOfMode } from '../components/useMenuOfMode';

/** Most categories are there within a blink: a sketch that comes and goes would only flicker. */
const lateSketch = FadeIn.delay(100).duration(100);

/** One category of the menu. */
export const DetailScreen = () => {
  const activeCategoryId = useAppSelector(selectActiveCategoryId);
  const isLoading = useAppSelector((state) => state.categoriesState.isLoadingCategoryDetail);
  const isPairing = useAppSelector((state) => state.uiModalsState.isVisibleCoupledOfferModal);
  const hasMovedIn = useHasMovedIn();
  const yScrollOffset = useSharedValue(0);
  useCategoryVisit();
  useMenuOfMode();
  useEndOfAdded();

  // Each category begins at its top, and so does each visit. A new list doesn't tell that it stands there.
  const listKey = `${activeCategoryId} ${useVisits()}`;
  useEffect(() => yScrollOffset.set(0), [listKey, isLoading, yScrollOffset]);

  const renderContent = () => {
    if (!hasMovedIn) return <CategoryDetailStaticSkeleton />;
    if (!isLoading) return <FoodList key={listKey} yScrollOffset={yScrollOffset} />;
    return (
      <Animated.View entering={lateSketch}>
        <CategoryDetailSkeleton />
      </Animated.View>
    );
  };

  return (
    <ScreenFrame isScrolling={false} edges={['top']}>
      <CategoryDetailHeader yScrollOffset={yScrollOffset} isLoading={isLoading} />
      <View style={styles.content}>{renderContent()}</View>
      {hasMovedIn && (
        <>
          <CategoryMenuButton />
          <CoupledOfferModal isVisible={isPairing} />
        </>
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
