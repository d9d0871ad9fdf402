import type { AddressSaveRequest, LatLong } from '@/constants/records/address';
import type { LocationState } from '@/store/slices/locationState';

export interface AddressForm {
  tag: string;
  blockNumber: string;
  landMark: string;
}

interface Place extends Pick<LocationState, 'currentLocation' | 'region' | 'city' | 'state'> {
  point: LatLong;
  /**
   * True if the server refused to look up the address because of too many requests. The address is then saved without
   * street, area, city and state.
   */
  isUserExceededApiRateLimit?: boolean;
}

export const addressSaveRequest = (
  { tag, blockNumber, landMark }: AddressForm,
  { point, currentLocation, region, city, state, isUserExceededApiRateLimit }: Place,
): AddressSaveRequest => {
  // "NA" means that the name isn't known. The app never shows it.
  const nameToSave = (name?: string) => (isUserExceededApiRateLimit ? null : name || 'NA');
  return {
    longitude: point.longitude,
    latitude: point.latitude,
    tag,
    block_number: blockNumber,
    land_mark: landMark,
    location_name: nameToSave(currentLocation),
    city: nameToSave(city),
    state: nameToSave(state),
    region: nameToSave(region),
  };
};
