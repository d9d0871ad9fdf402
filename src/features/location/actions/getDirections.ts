import { decode } from '@googlemaps/polyline-codec';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { LatLong } from '@/constants/records/address';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';

interface DirectionsQuery {
  origin_latitude: number;
  origin_longitude: number;
  destination_latitude: number;
  destination_longitude: number;
}
interface Directions {
  address?: { routes?: { overview_polyline?: { points?: string } }[] };
}

/**
 * Returns the route along the roads, or an empty one if there is none. If the server refuses because of too many
 * requests, stops tracking riders until the restaurant's settings are loaded again.
 */
export const getDirections = async (query: DirectionsQuery): Promise<{ coords: LatLong[] }> => {
  const { data, statusCode } = await appGetRequest<Directions>(ApiEndpoints.get_direction(), query);
  if (statusCode === 429) store.dispatch(actionDispatcher('UPDATE_RIDER_LOCATION_TRACKING_FLAG'));
  const route = decode(data?.address?.routes?.[0]?.overview_polyline?.points ?? '');
  return { coords: route.map(([latitude, longitude]) => ({ latitude, longitude })) };
};
