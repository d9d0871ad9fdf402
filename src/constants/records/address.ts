export interface LatLong {
  latitude: number;
  longitude: number;
}

/** An address the guest keeps on the server. "NA" in a name means that none was available; it is never shown. */
export interface SavedAddress extends LatLong {
  customer_address_id: number;
  /** "home", "work", "hotel" or a text of the guest's own. */
  tag: string;
  block_number: string;
  land_mark: string;
  location_name: string | null;
  region: string | null;
  city: string | null;
  state: string | null;
}

export interface AddressSaveRequest extends LatLong {
  /** Sent with a new address only, not with an edit. */
  device_id?: number | null;
  tag: string;
  block_number: string;
  land_mark: string;
  location_name: string | null;
  city: string | null;
  state: string | null;
  region: string | null;
}

/** A point confirmed on the map, offered again while the guest has no saved address. */
export interface RecentLocation extends LatLong {
  region: string;
  location_name: string;
  tag: 'userLocation';
}

/** One hit of the address search. */
export interface AddressPrediction {
  place_id: string;
  description: string;
  structured_formatting?: { main_text?: string };
}
