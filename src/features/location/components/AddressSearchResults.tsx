import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoSearchResults } from '@/ui/illustrations/illustrations';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { AddressItem } from './AddressItem';
import { CurrentLocationView } from './CurrentLocationView';
import type { AddressSearch } from './useAddressSearch';
import { useChoosePrediction } from './useChoosePrediction';

interface AddressSearchResultsProps {
  search: AddressSearch;
  /** Closes the search sheet that covers the map. If this is missing, choosing a place opens the map. */
  onClose?: () => void;
}

/** The "Use current location" row, and below it the results of the search. */
export const AddressSearchResults = ({ search, onClose }: AddressSearchResultsProps) => {
  const label = useLabel();
  const { searchedAddressList, isSearchAddressError, isSearchingAddress } = useAppSelector(
    (state) => state.locationState,
  );
  const brandColor = useAppSelector(selectBrandColor);
  const onPressAddress = useChoosePrediction(onClose);
  const { query, isTyping, isLocatingCurrentRegion, setIsLocatingCurrentRegion } = search;

  return (
    <>
      <CurrentLocationView
        isLocatingCurrentRegion={isLocatingCurrentRegion}
        setIsLocatingCurrentRegion={setIsLocatingCurrentRegion}
        onClose={onClose}
      />
      {query !== '' && searchedAddressList.length > 0 && (
        <View style={[styles.card, (isTyping || isSearchingAddress) && styles.outdated]}>
          {searchedAddressList.map((item, index) => (
            <View key={index}>
              {index > 0 && <ItemSeparatorComponent />}
              <AddressItem item={item} onPressAddress={onPressAddress} />
            </View>
          ))}
        </View>
      )}
      {query !== '' && isSearchAddressError && (
        <View role="status" style={styles.noResults}>
          <NoSearchResults color={brandColor} width={140} />
          <AppText color={appColors.crgba062}>{label('noAddressFound')}</AppText>
        </View>
      )}
    </>
  );
};

const ItemSeparatorComponent = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  card: {
    marginTop: 16,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  line: { height: 1, marginHorizontal: 14, backgroundColor: appColors.e2ddd },
  /** Fades the old results while the guest is typing or a new search runs. */
  outdated: { opacity: 0.5 },
  noResults: { alignItems: 'center', gap: 12, marginTop: 24 },
});
