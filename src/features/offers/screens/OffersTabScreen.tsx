import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { NotLoaded } from '@/shell/NotLoaded';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { headerShadow } from '@/ui/tokens/headerShadow';
import { OffersModeTabView } from '../components/modes/OffersModeTabView';
import { NoOffersView } from '../components/NoOffersView';
import { OffersTabLoader } from '../components/offers-tab/OffersTabLoader';
import { OffersTabOfferCard } from '../components/offers-tab/OffersTabOfferCard';
import { useOffersOfTab } from '../components/useOffersOfTab';

/** Shows the outlet's offers on a separate screen, which links and messages open. */
export const OffersTabScreen = () => {
  const { offers, isFocused, showsSkeleton, isLost, tryAgain, setIsFiltering } = useOffersOfTab();
  const scrolled = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrolled.set(contentOffset.y));
  const shadow = useAnimatedStyle(() => ({
    boxShadow: headerShadow(interpolate(scrolled.get(), [0, 1], [0, 0.08], Extrapolation.CLAMP)),
  }));
  return (
    <ScreenFrame isScrolling={false}>
      <Animated.View style={[styles.modes, shadow]}>
        <OffersModeTabView isFocused={isFocused} setIsLoading={setIsFiltering} />
      </Animated.View>
      {showsSkeleton ? (
        <OffersTabLoader />
      ) : (
        <Animated.FlatList
          data={offers}
          keyExtractor={({ offer_id }) => String(offer_id)}
          renderItem={({ item }) => <OffersTabOfferCard item={item} />}
          ListEmptyComponent={isLost ? <NotLoaded isPage onTryAgain={tryAgain} /> : <NoOffersView />}
          onScroll={onScroll}
          scrollEnabled={offers.length > 0}
          showsVerticalScrollIndicator={false}
          decelerationRate={DECELERATION_RATE}
          contentContainerStyle={styles.list}
        />
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  modes: { zIndex: 1, backgroundColor: appColors.cfff },
  list: { flexGrow: 1, paddingTop: 20, paddingHorizontal: 15 },
});
