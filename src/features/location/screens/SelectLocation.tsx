import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import type { RouteParams } from '@/shell/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { Location2Svg } from '@/ui/icons/icons';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { cancelSearchAddress } from '../actions/searchAddress';
import { AddressTagIcon } from '../components/AddressTagIcon';
import { BackArrowHeader } from '../components/BackArrowHeader';
import { CurrentLocationView } from '../components/CurrentLocationView';
import { PlaceCard } from '../components/PlaceCard';
import { useBackWithOutletFallback } from '../components/useBackWithOutletFallback';
import { useSuggestedPlaces } from '../components/useSuggestedPlaces';

/** Shows all suggested places. `DeliveryAddressListModal` shows only the first three. */
export const SelectLocation = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'select-location-screen'>>();
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const places = useSuggestedPlaces();
  const [isLocatingCurrentRegion, setIsLocatingCurrentRegion] = useState(false);
  // Only links and push messages pass params.
  const isFromLink = Boolean(params);
  const onPressBack = useBackWithOutletFallback(!isFromLink);
  useEffect(() => () => void dispatch(cancelSearchAddress()), [dispatch]);

  return (
    <ScreenFrame
      edges={['top', 'bottom']}
      backgroundColor={appColors.cFCFAF6}
      header={<BackArrowHeader title={label('select_a_location', 'Select a location')} onBack={onPressBack} />}
      contentStyle={styles.content}
    >
      <CurrentLocationView
        isLocatingCurrentRegion={isLocatingCurrentRegion}
        setIsLocatingCurrentRegion={setIsLocatingCurrentRegion}
      />
      <AppText role="heading" aria-level={2} size={18} type="engsemibold" style={styles.title}>
        {label('searched_locations', 'Searched locations')}
      </AppText>
      <View style={styles.list}>
        {places.map(({ tag, ...place }, index) => (
          <PlaceCard
            key={index}
            {...place}
            icon={tag === 'userLocation' ? <Location2Svg fill={brandColor} /> : <AddressTagIcon tag={tag} />}
          />
        ))}
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  title: { marginTop: 32, marginBottom: 22 },
  list: { gap: 8 },
});
