import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useLoad } from '@/shell/useLoad';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';

interface PagedListProps<Item> {
  items: Item[];
  keyOf: (item: Item) => string;
  renderItem: (info: ListRenderItemInfo<Item>) => ReactElement;
  /** Resolves to false if loading failed, like `loadNextPage`. */
  loadFirstPage: () => Promise<boolean>;
  loadNextPage: () => Promise<boolean>;
  isLoadingNextPage: boolean;
  skeleton: ReactElement;
  empty: ReactElement;
}

/** Loads a list from the server page by page. If a page fails, the others stay, and the guest can try again. */
export const PagedList = <Item,>({
  items,
  keyOf,
  renderItem,
  loadFirstPage,
  loadNextPage,
  isLoadingNextPage,
  skeleton,
  empty,
}: PagedListProps<Item>) => {
  const brandColor = useAppSelector(selectBrandColor);
  const { isLoading, isLost, tryAgain } = useLoad(loadFirstPage);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isNextLost, setIsNextLost] = useState(false);

  const refresh = async () => {
    setIsRefreshing(true);
    await tryAgain();
    setIsRefreshing(false);
  };
  const loadMore = async () => {
    const isLoaded = await loadNextPage();
    setIsNextLost(!isLoaded);
  };
  const renderEnd = () => {
    if (isLoadingNextPage) return <ActivityIndicator color={brandColor} />;
    if (isLost) return <NotLoaded onTryAgain={tryAgain} />;
    return isNextLost && <NotLoaded onTryAgain={loadMore} />;
  };

  if (isLoading) return skeleton;
  // Don't show `empty` after a failed request, because the list may have entries.
  if (isLost && items.length === 0) return <NotLoaded isPage onTryAgain={tryAgain} />;
  return (
    <FlashList
      data={items}
      keyExtractor={keyOf}
      renderItem={renderItem}
      onEndReached={() => void loadMore()}
      onEndReachedThreshold={0.1}
      refreshing={isRefreshing}
      onRefresh={() => void refresh()}
      scrollEnabled={items.length > 0}
      showsVerticalScrollIndicator={false}
      ListEmptyComponent={empty}
      ListFooterComponent={<View style={styles.end}>{renderEnd()}</View>}
    />
  );
};

const styles = StyleSheet.create({
  end: { minHeight: 50, justifyContent: 'center', paddingVertical: 15, paddingHorizontal: 15 },
});
