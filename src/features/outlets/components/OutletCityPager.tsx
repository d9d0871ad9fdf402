import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useAppSelector } from '@/store/hooks';
import { PressGuard } from '@/ui/layout/PressGuard';
import { CityListPage } from './CityListPage';
import { StoreSelectionModal } from './StoreSelectionModal';
import type { NearestOutletSearch } from './useFindNearestOutlet';

/** The first page lists the cities, the second one the outlets of the chosen city. */
export type PageKey = 'first' | 'second';

/** Hides the other page from screen readers and, in the browser, from the Tab key. */
const reachability = (isShown: boolean) => ({ 'aria-hidden': !isShown, inert: !isShown });

/** Keeps both pages mounted, so that each one keeps its search text and scroll position. */
export const OutletCityPager = ({ onClose, ...nearest }: NearestOutletSearch & { onClose: () => void }) => {
  // After an offline launch, an outlet may be selected without a city.
  const hasCity = useAppSelector((state) => Boolean(state.applicationState.selectedOutletCity));
  const [page, setPage] = useState<PageKey>(hasCity ? 'second' : 'first');
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(page === 'first' ? '0%' : '-50%', { duration: 250 }) }],
  }));

  return (
    <Animated.View style={[styles.pages, position]}>
      <View style={styles.page} {...reachability(page === 'first')}>
        <CityListPage onClose={onClose} onClosePress={setPage} />
      </View>
      <PressGuard isOn={page === 'second'} style={styles.page} {...reachability(page === 'second')}>
        <StoreSelectionModal onClose={setPage} onCloseOutletSelection={onClose} {...nearest} />
      </PressGuard>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  pages: { flex: 1, flexDirection: 'row', width: '200%' },
  page: { flex: 1 },
});
