import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { RouteParams } from '@/shell/routes';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { AddressSearchHeader } from '../components/AddressSearchHeader';
import { AddressSearchResults } from '../components/AddressSearchResults';
import { useAddressSearch } from '../components/useAddressSearch';
import { useBackWithOutletFallback } from '../components/useBackWithOutletFallback';

/** Lets guests search for their location if the phone's position is unknown, and then shows it on the map. */
export const SearchDeliveryAddress = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'search-delivery-address-screen'>>();
  const search = useAddressSearch();
  // Only links and push messages pass params.
  const isFromLink = Boolean(params);
  const onPressBack = useBackWithOutletFallback(!isFromLink);

  return (
    <ScreenFrame
      edges={['top', 'bottom']}
      backgroundColor={appColors.cFCFAF6}
      header={<AddressSearchHeader search={search} onBack={onPressBack} />}
      contentStyle={styles.content}
      scrollProps={{ keyboardDismissMode: dismissOnDrag }}
    >
      <AddressSearchResults search={search} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingBottom: 16 } });
