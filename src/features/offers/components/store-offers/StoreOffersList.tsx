import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NotLoaded } from '@/shell/NotLoaded';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE, dimensions } from '@/ui/tokens/dimensions';
import { VoucherModeTabView } from '../modes/VoucherModeTabView';
import { NoOffersView } from '../NoOffersView';
import { useOffersOfTab } from '../useOffersOfTab';
import { CARD_WIDTH, OfferCard } from './OfferCard';
import { OfferLoader } from './OfferLoader';

/** Shows the selected outlet's offers in two columns. */
export const StoreOffersList = () => {
  const { bottom } = useSafeAreaInsets();
  const { offers, isFocused, showsSkeleton, isLost, tryAgain, setIsFiltering } = useOffersOfTab();
  return (
    <View style={styles.page}>
      <VoucherModeTabView isFocused={isFocused} setIsLoading={setIsFiltering} />
      {showsSkeleton ? (
        <OfferLoader rows={offers.length || 2} />
      ) : (
        <FlatList
          data={offers}
          numColumns={2}
          keyExtractor={({ offer_id }) => String(offer_id)}
          renderItem={({ item }) => <OfferCard item={item} />}
          ListEmptyComponent={isLost ? <NotLoaded isPage onTryAgain={tryAgain} /> : <NoOffersView />}
          showsVerticalScrollIndicator={false}
          decelerationRate={DECELERATION_RATE}
          columnWrapperStyle={offers.length > 0 && styles.row}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + 80 }]}
        />
      )}
    </View>
  );
};

/** Fixed spacing, so that a single card in the last row stays in the left column. */
const gap = (dimensions.fullWidth - 2 * CARD_WIDTH) / 3;

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 14, backgroundColor: appColors.cfff },
  list: { flexGrow: 1, paddingTop: 14 },
  row: { gap, marginBottom: 10, paddingHorizontal: gap },
});
