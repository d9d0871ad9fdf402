import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { appColors } from '@/ui/tokens/colors';
import { IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { CentrePin } from './CentrePin';
import { MapHeader } from './MapHeader';
import { type MapEvents, MapRenderer } from './MapRenderer';

interface LocationMapViewProps {
  isFollowingPhone: boolean;
  isLoading: boolean;
  /** The height of what lies over the map's lower end; 0 until it is known. */
  mapBottomPadding: number;
  mapEvents: MapEvents;
  /** Opens the search. */
  onChange: () => void;
}

/** Lets touches through: a guest who moves the map no longer waits for the phone. */
const MapLoaderOverlay = ({ bottomPadding }: { bottomPadding: number }) => (
  <View style={[StyleSheet.absoluteFill, styles.loader, { paddingBottom: bottomPadding }]}>
    <ActivityIndicator size="large" color={appColors.c000} />
  </View>
);

/** Before the panel is measured, and how much less than its height counts: the map ends behind it. */
const [paddingAtFirst, overlap] = IS_HAS_HEIGHT_GREATER ? [336, 56] : [322, 91];

export const LocationMapView = (props: LocationMapViewProps) => {
  const { isFollowingPhone, isLoading, mapBottomPadding, mapEvents, onChange } = props;
  const bottomPadding = mapBottomPadding ? Math.max(0, mapBottomPadding - overlap) : paddingAtFirst;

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
