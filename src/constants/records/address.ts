export interface LatLong {
  latitude: number;
  longitude: number;
}

/** An address that the guest has saved. The names can be "NA", which means unknown and is never shown. */
export interface SavedAddress extends LatLong {
  customer_address_id: number;
  /** "home", "work", "hotel" or the guest's own text. */
  tag: string;
  block_number: string;
  land_mark: string;
  location_name: string | null;
  region: string | null;
  city: string | null;
  state: string | null;
}

export interface AddressSaveRequest extends LatLong {
  /** Only sent with new addresses. */
  device_id?: number | null;
  tag: string;
  block_number: string;
  land_mark: string;
  location_name: string | null;
  city: string | null;
  state: string | null;
  region: string | null;
}

/** A location that the guest has confirmed on the map. Suggested again if they have no saved addresses. */
export interface RecentLocation extends LatLong {
  region: string;
  location_name: string;
  tag: 'userLocation';
}

/** One result of the address search. */
export interface AddressPrediction {
  place_id: string;
  description: string;
  structured_formatting?: { main_text?: string };
}
