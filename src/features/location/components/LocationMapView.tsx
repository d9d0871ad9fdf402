import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { appColors } from '@/ui/tokens/colors';
import { IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { CentrePin } from './CentrePin';
import { MapHeader } from './MapHeader';
import { type MapEvents, MapRenderer } from './MapRenderer';

interface LocationMapViewProps {
  isFollowingPhone: boolean;
  isLoading: boolean;
  /** Height of the panel that covers the bottom of the map, or 0 until it has been measured. */
  mapBottomPadding: number;
  mapEvents: MapEvents;
  /** Opens the search. */
  onChange: () => void;
}

/** Lets touches through, so that the guest can move the map instead of waiting for the phone's position. */
const MapLoaderOverlay = ({ bottomPadding }: { bottomPadding: number }) => (
  <View style={[StyleSheet.absoluteFill, styles.loader, { paddingBottom: bottomPadding }]}>
    <ActivityIndicator size="large" color={appColors.c000} />
  </View>
);

/** The map's padding until the panel has been measured. */
const initialPadding = IS_HAS_HEIGHT_GREATER ? 336 : 322;
/** Subtracted from the panel's height, because roughly this much of the panel is below the map. */
const uncountedHeight = IS_HAS_HEIGHT_GREATER ? 56 : 91;

export const LocationMapView = (props: LocationMapViewProps) => {
  const { isFollowingPhone, isLoading, mapBottomPadding, mapEvents, onChange } = props;
  const bottomPadding = mapBottomPadding ? Math.max(0, mapBottomPadding - uncountedHeight) : initialPadding;

  return (
    <View style={styles.area}>
      <MapRenderer isFollowingPhone={isFollowingPhone} bottomPadding={bottomPadding} {...mapEvents} />
      {!isFollowingPhone && <CentrePin bottomPadding={bottomPadding} />}
      {isLoading && <MapLoaderOverlay bottomPadding={bottomPadding} />}
      <MapHeader onChange={onChange} />
    </View>
  );
};

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, bottom: 60 },
  loader: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.crgba032,
    pointerEvents: 'none',
  },
});
