import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { TextField } from '@/ui/forms/TextField';
import { SearchSvg } from '@/ui/icons/icons';
import { BackArrowHeader } from './BackArrowHeader';
import type { AddressSearch } from './useAddressSearch';

interface AddressSearchHeaderProps {
  search: AddressSearch;
  onBack: () => void;
}

/** Title and search field, which stay in place while the results scroll. */
export const AddressSearchHeader = ({ search, onBack }: AddressSearchHeaderProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isSearching = useAppSelector((state) => state.locationState.isSearchingAddress);
  return (
    <View>
      <BackArrowHeader title={label('locate_manually', 'LOCATE MANUALLY')} onBack={onBack} />
      <TextField
        autoFocus
        placeholder={label('searchArea', 'Search for area, street name…')}
        onChangeText={search.onChangeText}
        editable={!search.isTextInputDisable}
        returnKeyType="done"
        autoCorrect={false}
        left={<SearchSvg fill={brandColor} />}
        right={isSearching && <ActivityIndicator color={brandColor} />}
        style={styles.field}
      />
    </View>
  );
};

const styles = StyleSheet.create({ field: { marginHorizontal: 16, marginBottom: 12 } });
