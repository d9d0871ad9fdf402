import { decode } from '@googlemaps/polyline-codec';
import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { LatLong } from '@/constants/records/address';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';

interface Journey {
  origin_latitude: number;
  origin_longitude: number;
  destination_latitude: number;
  destination_longitude: number;
}
interface Directions {
  address?: { routes?: { overview_polyline?: { points?: string } }[] };
}

/** The way along the roads, or an empty one. Too many questions end them until the restaurant's settings are read again. */
export const getDirections = async (query: Journey): Promise<{ coords: LatLong[] }> => {
  const { data, statusCode } = await appGetRequest<Directions>(ApiEndpoints.get_direction(), query);
  if (statusCode === 429) store.dispatch(actionDispatcher('UPDATE_RIDER_LOCATION_TRACKING_FLAG'));
  const way = decode(data?.address?.routes?.[0]?.overview_polyline?.points ?? '');
  return { coords: way.map(([latitude, longitude]) => ({ latitude, longitude })) };
};
