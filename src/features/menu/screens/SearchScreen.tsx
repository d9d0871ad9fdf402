import { useEffect } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { PopularSearches } from '../components/search/PopularSearches';
import { SearchHeader } from '../components/search/SearchHeader';
import { SearchResultList } from '../components/search/SearchResultList';
import { SearchListSkeleton, SearchResultSkeleton } from '../components/search/searchSkeletons';
import { useDishSearch } from '../components/search/useDishSearch';
import { useAddedBadgeTimer } from '../components/useAddedBadgeTimer';

export const SearchScreen = () => {
  const search = useDishSearch();
  const isCancelled = useAppSelector((state) => state.searchState.isSearchRequestCanceled);
  const isSearching = useAppSelector((state) => state.searchState.isSearching);
  const scrollOffset = useSharedValue(0);
  useAddedBadgeTimer();
  useEffect(() => {
    scrollOffset.set(0);
  }, [isCancelled, isSearching, scrollOffset]);

  const renderBody = () => {
    if (!search.isPrepared) return <SearchListSkeleton />;
    if (isCancelled) return <PopularSearches onPressEntry={search.onPressSuggestedTerm} />;
    return isSearching ? <SearchResultSkeleton /> : <SearchResultList scrollOffset={scrollOffset} />;
  };

  return (
    <ScreenFrame
      isScrolling={false}
      header={<SearchHeader search={search} scrollOffset={scrollOffset} />}
      edges={['top']}
    >
      {renderBody()}
    </ScreenFrame>
  );
};
