import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DELIVERY_MODE } from '@/constants/appConstants';
import type { LatLong } from '@/constants/records/address';
import type { OrderRecord } from '@/constants/records/order';
import { MapView } from '@/platform/mapView';
import type { MapHandle, MapMarker } from '@/platform/mapView.types';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo, selectBrandColor } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { getOrderOrderingMode } from '../../rules/getOrderOrderingMode';
import { toLatLong } from '../../rules/toLatLong';
import { OutletPinIcon } from '../orderIcons';

const outletPadding = { top: 30, right: 20, bottom: 30, left: 20 };
const riderPadding = { top: 25, right: 25, bottom: 25, left: 25 };
const routeColors = ['#7F0000', '#00000000', '#B24112', '#E5845C', '#238C23', '#7F0000'];

const OutletPin = ({ name }: { name: string }) => {
  const logo = useAppSelector(selectAppFooterLogo);
  return (
    <View accessible role="img" aria-label={name} style={styles.pin}>
      <OutletPinIcon fill={useAppSelector(selectBrandColor)} />
      <AppFastImage source={{ uri: logo }} contentFit="contain" hideLoaderAndHideErrorView style={styles.logo} />
    </View>
  );
};

const RiderDot = ({ name }: { name: string }) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View accessible role="img" aria-label={name} style={[styles.rider, { borderColor: brandColor }]}>
      <View style={[styles.dot, { backgroundColor: brandColor }]} />
    </View>
  );
};

const useRiderPath = (order: OrderRecord): LatLong[] => {
  const path = useAppSelector((state) => state.orderState.riderPath[String(order.order_id)]);
  const isTracking = useAppSelector((state) => state.applicationState.isEnabledLocationTracking);
  return (isTracking && path) || [];
};

/** Shows the outlet, the guest's address and, during a delivery, the rider and their route. */
export const OrderTrackingMap = ({ order }: { order: OrderRecord }) => {
  const label = useLabel();
  const map = useRef<MapHandle>(null);
  const path = useRiderPath(order);
  const outlet = toLatLong(order.outlet?.outlet_address);
  const guest = toLatLong(order.customer_address);
  const rider = toLatLong(order.rider_location);
  const isDelivery = getOrderOrderingMode({ orderDetail: order })?.restaurant_ordering_mode === DELIVERY_MODE;
  // The rider may have moved since the route was loaded, so replace its first point with where they are now.
  const route = isDelivery && rider && path.length > 0 ? [rider, ...path.slice(1)] : [];

  const fitRider = useEffectEvent(() => {
    if (path.length > 0)
      map.current?.fitToCoordinates(
        [guest, ...path, rider].filter((point) => !!point),
        riderPadding,
      );
  });
  useEffect(() => fitRider(), [order.rider_location, path]);

  const start = guest ?? outlet;
  if (!start) return null;
  const [riderPlace] = route;
  const markers: MapMarker[] = [
    outlet && { key: 'outlet', ...outlet, view: <OutletPin name={order.outlet?.name ?? ''} /> },
    riderPlace && {
      key: 'rider',
      ...riderPlace,
      view: <RiderDot name={label('rider', 'Rider')} />,
      anchor: { x: 0.5, y: 0.5 },
    },
    guest && { key: 'guest', ...guest, title: label('your_address', 'Your address') },
  ].filter((marker) => !!marker);

  return (
    <View style={styles.map}>
      <MapView
        ref={map}
        isTracking
        initialRegion={{ ...start, latitudeDelta: 0.001, longitudeDelta: 0.001 }}
        maxZoom={16}
        markers={markers}
        line={route.length > 0 ? { points: route, color: '#000', colors: routeColors, width: 2 } : undefined}
        onReady={() =>
          map.current?.fitToCoordinates(
            [guest, outlet].filter((point) => !!point),
            outletPadding,
          )
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  map: { width: dimensions.fullWidth, height: dimensions.fullHeight / 3 },
  pin: { width: 30, height: 32 },
  logo: {
    position: 'absolute',
    top: 6,
    left: 9,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: appColors.cfff,
  },
  rider: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 8,
    backgroundColor: appColors.cfff,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.4)',
  },
  dot: { width: 9, height: 9, borderRadius: 5 },
});
