import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { appColors } from '@/ui/tokens/colors';
import { dismissOnDrag } from '@/ui/layout/keyboard';
import { AddressSearchHeader } from './AddressSearchHeader';
import { AddressSearchResults } from './AddressSearchResults';
import { useAddressSearch } from './useAddressSearch';

/**
 * Closes the search when the map below it gets new params. That happens if the guest has searched too often and uses
 * the phone's position instead.
 */
const useCloseForMap = (onClose: () => void) => {
  const params = use(NavigationRouteContext)?.params;
  const lastParams = useRef(params);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (lastParams.current !== params) close();
    lastParams.current = params;
  }, [params]);
};

/** The address search in a sheet over the map. The map then shows the chosen place. */
export const SearchDeliveryAddressModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const search = useAddressSearch();
  useCloseForMap(onClose);
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      label={label('locate_manually', 'LOCATE MANUALLY')}
      height="100%"
      maxHeight="100%"
      backdropColor={appColors.clightBlack}
      style={styles.sheet}
      header={<AddressSearchHeader search={search} onBack={onClose} />}
      contentStyle={styles.content}
      scrollProps={{ keyboardDismissMode: dismissOnDrag }}
    >
      <AddressSearchResults search={search} onClose={onClose} />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  // Keeps the top of the map visible.
  sheet: { flexShrink: 1, marginTop: 150, backgroundColor: appColors.cFCFAF6 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
});
