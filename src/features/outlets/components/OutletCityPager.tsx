import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { PressGuard } from '@/ui/layout/PressGuard';
import { CityListPage } from './CityListPage';
import { StoreSelectionModal } from './StoreSelectionModal';
import type { NearestOutletSearch } from './useFindNearestOutlet';

/** The cities, and the outlets of one of them. */
export type PageKey = 'first' | 'second';

/** The page beside the window is out of reach for screen readers and, in the browser, for the Tab key. */
const reach = (isShown: boolean) => ({ 'aria-hidden': !isShown, inert: !isShown });

/** Both pages live as long as the sheet does, so that each keeps its search and its place. */
export const OutletCityPager = ({ onClose, ...nearest }: NearestOutletSearch & { onClose: () => void }) => {
  // A start without connection knows an outlet but no city whose outlets could be listed.
  const hasCity = useAppSelector((state) => Boolean(state.applicationState.selectedOutletCity));
  const [page, setPage] = useState<PageKey>(hasCity ? 'second' : 'first');
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(page === 'first' ? '0%' : '-50%', { duration: 250 }) }],
  }));

  return (
    <Animated.View style={[styles.pages, position]}>
      <View style={styles.page} {...reach(page === 'first')}>
        <CityListPage onClose={onClose} onClosePress={setPage} />
      </View>
      <PressGuard isBinding={page === 'second'} style={styles.page} {...reach(page === 'second')}>
        <StoreSelectionModal onClose={setPage} onCloseOutletSelection={onClose} {...nearest} />
      </PressGuard>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  pages: { flex: 1, flexDirection: 'row', width: '200%' },
  page: { flex: 1 },
});
