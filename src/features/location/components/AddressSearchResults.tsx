import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { AddressItem } from './AddressItem';
import { CurrentLocationView } from './CurrentLocationView';
import type { AddressSearch } from './useAddressSearch';
import { useChoosePrediction } from './useChoosePrediction';

interface AddressSearchResultsProps {
  search: AddressSearch;
  /** For the sheet over the map. Without it a chosen place opens the map. */
  onClose?: () => void;
}

/** The ways to a place: where the phone is, or what the search has found. */
export const AddressSearchResults = ({ search, onClose }: AddressSearchResultsProps) => {
  const label = useLabel();
  const { searchedAddressList, isSearchAddressError } = useAppSelector((state) => state.locationState);
  const onPressAddress = useChoosePrediction(onClose);
  const { query, isLocatingCurrentRegion, setIsLocatingCurrentRegion } = search;

  return (
    <>
      <CurrentLocationView {...{ isLocatingCurrentRegion, setIsLocatingCurrentRegion, onClose }} />
      {query !== '' && searchedAddressList.length > 0 && (
        <View style={styles.card}>
          {searchedAddressList.map((item, index) => (
            <View key={index}>
              {index > 0 && <ItemSeparatorComponent />}
              <AddressItem item={item} onPressAddress={onPressAddress} />
            </View>
          ))}
        </View>
      )}
      {query !== '' && isSearchAddressError && (
        <AppText role="status" color={appColors.crgba062} style={styles.nothing}>
          {label('noAddressFound')}
        </AppText>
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
  nothing: { marginTop: 24, textAlign: 'center' },
});
