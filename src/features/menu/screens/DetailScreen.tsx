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
import { useHasTransitionEnded } from '../components/category-screen/useHasTransitionEnded';
import { useLeaveCount } from '../components/category-screen/useLeaveCount';
import { useAddedBadgeTimer } from '../components/useAddedBadgeTimer';
import { useRefreshOnModeChange } from '../components/useRefreshOnModeChange';

/** Delays the skeleton, so that it doesn't flicker if the category loads quickly. */
const delayedFadeIn = FadeIn.delay(100).duration(100);

export const DetailScreen = () => {
  const activeCategoryId = useAppSelector(selectActiveCategoryId);
  const isLoading = useAppSelector((state) => state.categoriesState.isLoadingCategoryDetail);
  const isPairing = useAppSelector((state) => state.uiModalsState.isVisibleCoupledOfferModal);
  const hasTransitionEnded = useHasTransitionEnded();
  const yScrollOffset = useSharedValue(0);
  useCategoryVisit();
  useRefreshOnModeChange();
  useAddedBadgeTimer();
  const leaveCount = useLeaveCount();

  // The key creates a new list for each category and each visit, so that it starts at the top. A new list doesn't
  // report its scroll position, so reset that as well.
  const listKey = `${activeCategoryId} ${leaveCount}`;
  useEffect(() => {
    yScrollOffset.set(0);
  }, [listKey, isLoading, yScrollOffset]);

  const renderContent = () => {
    if (!hasTransitionEnded) return <CategoryDetailStaticSkeleton />;
    if (!isLoading) return <FoodList key={listKey} yScrollOffset={yScrollOffset} />;
    return (
      <Animated.View entering={delayedFadeIn}>
        <CategoryDetailSkeleton />
      </Animated.View>
    );
  };

  return (
    <ScreenFrame isScrolling={false} edges={['top']}>
      <CategoryDetailHeader yScrollOffset={yScrollOffset} isLoading={isLoading} />
      <View style={styles.content}>{renderContent()}</View>
      {hasTransitionEnded && (
        <>
          <CategoryMenuButton />
          <CoupledOfferModal isVisible={isPairing} />
        </>
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
