import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NotLoaded } from '@/shell/NotLoaded';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';

interface PagedListProps<Item> {
  items: Item[];
  keyOf: (item: Item) => string;
  renderItem: (info: ListRenderItemInfo<Item>) => ReactElement;
  /** Resolves to whether the page came. */
  loadFirstPage: () => Promise<boolean>;
  loadNextPage: () => Promise<boolean>;
  isLoadingNextPage: boolean;
  skeleton: ReactElement;
  /** Stands in the place of a list without entries. */
  empty: ReactElement;
}

/** A list from the server, page by page. A page that does not come leaves the others, and can be asked for again. */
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
  const [state, setState] = useState<'loading' | 'refreshing' | 'idle'>('loading');
  const [isFailed, setIsFailed] = useState(false);

  const start = async (reason: 'loading' | 'refreshing') => {
    setState(reason);
    setIsFailed(!(await loadFirstPage()));
    setState('idle');
  };
  const goOn = async () => setIsFailed(!(await loadNextPage()));
  useReloadOnReconnect(() => start('loading'));

  if (state === 'loading') return skeleton;
  // Without an answer nobody knows whether there are none.
  if (isFailed && items.length === 0) return <NotLoaded isPage onTryAgain={() => void start('loading')} />;
  return (
    <FlashList
      data={items}
      keyExtractor={keyOf}
      renderItem={renderItem}
      onEndReached={() => void goOn()}
      onEndReachedThreshold={0.1}
      refreshing={state === 'refreshing'}
      onRefresh={() => void start('refreshing')}
      scrollEnabled={items.length > 0}
      showsVerticalScrollIndicator={false}
      ListEmptyComponent={empty}
      ListFooterComponent={
        <View style={styles.end}>
          {isLoadingNextPage && <ActivityIndicator color={brandColor} />}
          {isFailed && !isLoadingNextPage && <NotLoaded onTryAgain={() => void goOn()} />}
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  end: { minHeight: 50, justifyContent: 'center', paddingVertical: 15, paddingHorizontal: 15 },
});
