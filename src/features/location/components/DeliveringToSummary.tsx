import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectIsOnline } from '@/store/slices/applicationState';
import { LocationMarkerSvg } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { updateReducerLocationData } from '../actions/updateReducerLocationData';
import { nameToShow } from '../rules/addressDetails';
import { DeliveringToSkeleton, summaryHeight } from './locationSkeletons';

/** Looks up the address of a stored location that has none yet, for example because the phone was offline. */
const useFetchMissingNames = () => {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector(selectIsOnline);
  const { userLatLong, region, isLoadingCurrentLocation } = useAppSelector((state) => state.locationState);
  const fetchNames = useEffectEvent(() => {
    if (userLatLong && !region && !isLoadingCurrentLocation) dispatch(updateReducerLocationData(userLatLong));
  });
  useEffect(() => fetchNames(), [isOnline]);
};

/** Shows the address of the guest's location. */
export const DeliveringToSummary = ({ isLoading }: { isLoading: boolean }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { region, currentLocation, isLoadingCurrentLocation, isFetchingLocationInfoError } = useAppSelector(
    (state) => state.locationState,
  );
  useFetchMissingNames();
  const isWaiting = isLoadingCurrentLocation || isLoading;
  // If looking up the address has failed, show the summary without it, because it may never load.
  if ((isWaiting || !region) && !isFetchingLocationInfoError) return <DeliveringToSkeleton />;
  // After a failed lookup, the summary stays visible while the app looks for the phone's position.
  const title = isWaiting ? label('loading') : nameToShow(region);

  return (
    <View style={styles.summary}>
      <AppText size={10} type="regular" color={appColors.c666666} numberOfLines={1}>
        {label('delivering_your_order_to', 'DELIVERING YOUR ORDER TO')}
      </AppText>
      <View style={styles.region}>
        <LocationMarkerSvg fill={brandColor} />
        <AppText size={16} type="engsemibold" numberOfLines={1} style={styles.name}>
          {title}
        </AppText>
      </View>
      <AppText
        type="regular"
        color={appColors.crgba062}
        numberOfLines={3}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={styles.address}
      >
        {nameToShow(currentLocation)}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: { minHeight: summaryHeight, paddingBottom: 10 },
  region: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  name: { flex: 1 },
  address: { marginTop: 4, marginLeft: 28 },
});
