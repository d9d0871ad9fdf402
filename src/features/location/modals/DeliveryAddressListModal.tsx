import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectSelectedOutlet } from '@/store/slices/applicationState';
import { SearchSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { AddressTagIcon } from '../components/AddressTagIcon';
import { LocationPermissionView } from '../components/LocationPermissionView';
import { PlaceCard } from '../components/PlaceCard';
import { useSuggestedPlaces } from '../components/useSuggestedPlaces';

const SHOWN_PLACES = 3;

interface SuggestedPlacesProps {
  onClose: () => void;
  onViewAll: () => void;
}

const SuggestedPlaces = ({ onClose, onViewAll }: SuggestedPlacesProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const places = useSuggestedPlaces();
  if (!places.length) return null;
  return (
    <>
      <View style={styles.header}>
        <AppText role="heading" aria-level={2} size={16} type="engsemibold" style={styles.title}>
          {label('select_your_location', 'SELECT YOUR LOCATION')}
        </AppText>
        {places.length > SHOWN_PLACES && (
          <AppTouchable isDimming onPress={onViewAll}>
            <AppText size={12} type="bold" uppercase color={brandColor}>
              {label('view_all', 'VIEW ALL')}
            </AppText>
          </AppTouchable>
        )}
      </View>
      {places.slice(0, SHOWN_PLACES).map(({ tag, title, details, onPress }, index) => (
        <PlaceCard
          key={index}
          icon={<AddressTagIcon tag={tag} />}
          title={title}
          details={details}
          onPress={() => {
            onPress();
            onClose();
          }}
          style={styles.place}
        />
      ))}
    </>
  );
};

/**
 * Asks where to deliver if the phone's position is unknown. The app then selects the outlet nearest to the chosen
 * place.
 */
export const DeliveryAddressListModal = ({ isVisible, onClose }: ModalProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const hasOutlet = useAppSelector((state) => selectSelectedOutlet(state) !== null);

  const openScreen = (name: 'select-location-screen' | 'search-delivery-address-screen') => {
    if (navigationRef.isReady()) navigationRef.navigate(name);
    onClose();
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      onDismiss={(way) => way !== 'backdrop' && onClose()}
      // Swiping replaces the back button that iPhones lack. Without an outlet, the guest has to choose a place first.
      isSwipeable={hasOutlet}
      label={label('select_your_location', 'SELECT YOUR LOCATION')}
      maxHeight="85%"
      blur={5}
      style={styles.sheet}
      header={<LocationPermissionView onClose={onClose} />}
    >
      <SuggestedPlaces onClose={onClose} onViewAll={() => openScreen('select-location-screen')} />
      <AppTouchable
        isDimming
        hitSlop={0}
        onPress={() => openScreen('search-delivery-address-screen')}
        style={styles.manually}
      >
        <SearchSvg size={18} fill={brandColor} />
        <AppText color={appColors.c707070} style={styles.title}>
          {label('enter_location_manually', 'Enter location manually')}
        </AppText>
      </AppTouchable>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.15)' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 18 },
  title: { flex: 1 },
  place: { marginHorizontal: 16, paddingHorizontal: 0, borderWidth: 0, borderBottomWidth: 1, borderRadius: 0 },
  manually: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56, marginHorizontal: 16 },
});
