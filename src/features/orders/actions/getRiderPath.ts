import { DELIVERY_MODE } from '@/constants/appConstants';
import type { LatLong } from '@/constants/records/address';
import type { OrderRecord } from '@/constants/records/order';
import { getDirections } from '@/features/location/actions/getDirections';
import { isSamePoint } from '@/features/location/rules/points';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { isOnLineBetween } from '../rules/isOnLineBetween';
import { isRiderPickedUpOrder, isRiderReachedToLocation } from '../rules/orderStatus';
import { toLatLong } from '../rules/toLatLong';

/** Where the rider was when their route was last requested, by order id. */
export const previousRiderLocation: { current: { [orderId: string]: LatLong } } = { current: {} };

const isWithRider = (order: OrderRecord) =>
  order.ordering_mode?.type === DELIVERY_MODE && (isRiderPickedUpOrder(order) || isRiderReachedToLocation(order));

/** A rider who moves straight towards the guest needs no new route. This saves requests, which the server limits. */
const isRouteValid = (rider: LatLong, door: LatLong, previous: LatLong | undefined) =>
  previous !== undefined && (isSamePoint(rider, previous) || isOnLineBetween(rider, previous, door));

/** Loads the route from the rider to the guest, unless the last one is still valid. */
export const getRiderPath =
  ({ orderDetail: order }: { orderDetail: OrderRecord }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const rider = toLatLong(order.rider_location);
    const door = toLatLong(order.customer_address);
    const { isEnabledLocationTracking } = getState().applicationState;
    if (!isWithRider(order) || !rider || !door || !isEnabledLocationTracking) return;

    const id = String(order.order_id);
    if (isRouteValid(rider, door, previousRiderLocation.current[id])) return;
    previousRiderLocation.current = { [id]: rider };

    const { coords } = await getDirections({
      origin_latitude: rider.latitude,
      origin_longitude: rider.longitude,
      destination_latitude: door.latitude,
      destination_longitude: door.longitude,
    });
    dispatch(actionDispatcher('SET_RIDER_PATH', { ...getState().orderState.riderPath, [id]: coords }));
  };
