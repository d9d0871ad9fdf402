import type { AddressPrediction, LatLong, SavedAddress } from '@/constants/records/address';
import { isSameId } from '@/constants/serverValues';
import type { RootState } from '../state';
import { reducerOf } from './reducerOf';

/**
 * A location on the map or a saved address. Only saved addresses have an id, which the server needs to check whether an
 * outlet delivers there.
 */
export type DeliveryAddress = LatLong & Partial<SavedAddress>;

/** The address of a location, as far as it is known. */
interface PlaceNames {
  /** The full address on one line. */
  currentLocation?: string;
  region?: string;
  city?: string;
  state?: string;
  country?: string;
}

/** Where the guest is, and where the food goes. */
export interface LocationState extends PlaceNames {
  /** `undefined` until the permission has been checked. */
  hasLocationPermission?: boolean;
  /** True if the last attempt to read the position failed, probably because the location service is off. */
  hasLocationServiceOff: boolean;
  userLatLong: LatLong | null;
  isFetchingUserLatLong: boolean;
  /** True while the address of a location is being looked up. */
  isLoadingCurrentLocation: boolean;
  isFetchingLocationInfoError: boolean;
  /**
   * True if the server refused to look up an address because of too many requests. Addresses are then saved without
   * street, area, city and state.
   */
  isUserExceededApiRateLimit: boolean;

  searchedAddressList: AddressPrediction[];
  isSearchingAddress: boolean;
  isSearchAddressError: boolean;
  isFetchingSearchedAddressLatLong: boolean;

  addresses: SavedAddress[];
  isLoadingSavedAddress: boolean;
  /** True if `addresses` is complete. False while the list is loading, and if that has failed. */
  hasAddressList: boolean;
  isUpdatingAddress: boolean;
  isUpdatingAddressError: boolean;

  deliveryAddress: DeliveryAddress | null;
  /** If true, the next address that the guest selects or saves becomes the delivery address. */
  isSetToDeliveryAddress: boolean;
  isConfirmDeliveryAddressTitle: boolean;
}

export interface LocationPayloads {
  CHECK_HAS_LOCATION_PERMISSION: boolean;
  LOCATION_SERVICE_OFF: boolean;
  FETCH_USER_LAT_LONG_START: undefined;
  FETCH_USER_LAT_LONG_COMPLETE: LatLong | null;
  FETCH_USER_ADDRESS_START: undefined;
  FETCH_USER_ADDRESS_COMPLETE: PlaceNames;
  FETCH_USER_ADDRESS_ERROR: { isLocationError: boolean; isUserExceededApiRateLimit: boolean };
  SEARCH_ADDRESS_START: undefined;
  SEARCH_ADDRESS_COMPLETE: AddressPrediction[];
  SEARCH_ADDRESS_ERROR: undefined;
  FETCH_SEARCHED_ADDRESS_LAT_LONG_START: undefined;
  FETCH_SEARCHED_ADDRESS_LAT_LONG_COMPLETE: undefined;
  UPDATING_ADDRESS_START: undefined;
  UPDATING_ADDRESS_COMPLETE: { customer_address?: SavedAddress };
  UPDATING_ADDRESS_ERROR: unknown;
  FETCH_SAVED_ADDRESS_LIST_START: undefined;
  /** `null` or `undefined` if the request has failed. The old addresses then stay. */
  FETCH_SAVED_ADDRESS_LIST_COMPLETE: SavedAddress[] | null | undefined;
  SET_DELIVERY_ADDRESS: DeliveryAddress | null;
  IS_SET_TO_DELIVERY_ADDRESS: boolean;
  SET_CONFIRM_DELIVERY_LOCATION_TITLE: boolean;
  DELETE_ADDRESS_START: undefined;
  /** The address's id. Dispatched before the request is sent, so that the address disappears immediately. */
  DELETE_ADDRESS_SUCCESS: number;
  /** The list with the deleted address back in its place. */
  DELETE_ADDRESS_FAILURE: SavedAddress[];
}

export const initialState: LocationState = {
  currentLocation: '',
  region: '',
  state: '',
  country: '',

  hasLocationServiceOff: false,
  userLatLong: null,
  isFetchingUserLatLong: false,
  isLoadingCurrentLocation: false,
  isFetchingLocationInfoError: false,
  isUserExceededApiRateLimit: false,

  searchedAddressList: [],
  isSearchingAddress: false,
  isSearchAddressError: false,
  isFetchingSearchedAddressLatLong: false,

  addresses: [],
  isLoadingSavedAddress: false,
  hasAddressList: false,
  isUpdatingAddress: false,
  isUpdatingAddressError: false,

  deliveryAddress: null,
  isSetToDeliveryAddress: false,
  isConfirmDeliveryAddressTitle: false,
};

export const storedKeys = [
  'hasLocationPermission',
  'userLatLong',
  'region',
  'city',
  'state',
  'country',
  'currentLocation',
  'addresses',
] as const satisfies readonly (keyof LocationState)[];

/** Some saved addresses have no tag, but the app needs one for their icon and name. */
const withTag = (address: SavedAddress) => (address.tag ? address : { ...address, tag: 'other' });

/** Adds or replaces the address right away, because fetching the new list may fail. */
const withSaved = (addresses: SavedAddress[], saved: SavedAddress) => {
  const isSaved = ({ customer_address_id: id }: SavedAddress) => isSameId(id, saved.customer_address_id);
  return addresses.some(isSaved)
    ? addresses.map((address) => (isSaved(address) ? saved : address))
    : [...addresses, saved];
};

/** These fields are reset at each launch, when the stored records are applied. */
const launchDefaults = {
  isFetchingUserLatLong: false,
  searchedAddressList: initialState.searchedAddressList,
  isSearchingAddress: false,
  isSearchAddressError: false,
  isFetchingSearchedAddressLatLong: false,
  deliveryAddress: null,
  isSetToDeliveryAddress: false,
};

export const locationState = reducerOf<LocationState, LocationPayloads>(
  initialState,
  {
    CHECK_HAS_LOCATION_PERMISSION: (_, hasLocationPermission) => ({ hasLocationPermission }),
    LOCATION_SERVICE_OFF: (_, hasLocationServiceOff) => ({ hasLocationServiceOff }),
    FETCH_USER_LAT_LONG_START: () => ({ isFetchingUserLatLong: true }),
    FETCH_USER_LAT_LONG_COMPLETE: (_, userLatLong) => ({ userLatLong, isFetchingUserLatLong: false }),
    FETCH_USER_ADDRESS_START: () => ({ isLoadingCurrentLocation: true, isFetchingLocationInfoError: false }),
    FETCH_USER_ADDRESS_COMPLETE: (_, { currentLocation, region, city, state, country }) => ({
      currentLocation,
      region,
      city,
      state,
      country,
      isLoadingCurrentLocation: false,
    }),
    FETCH_USER_ADDRESS_ERROR: (_, { isLocationError, isUserExceededApiRateLimit }) => ({
      isFetchingLocationInfoError: isLocationError,
      isUserExceededApiRateLimit,
    }),
    SEARCH_ADDRESS_START: () => ({ isSearchingAddress: true, isSearchAddressError: false }),
    SEARCH_ADDRESS_COMPLETE: (_, searchedAddressList) => ({
      searchedAddressList,
      isSearchingAddress: false,
      isSearchAddressError: false,
    }),
    SEARCH_ADDRESS_ERROR: () => ({
      searchedAddressList: initialState.searchedAddressList,
      isSearchingAddress: false,
      isSearchAddressError: true,
    }),
    FETCH_SEARCHED_ADDRESS_LAT_LONG_START: () => ({ isFetchingSearchedAddressLatLong: true }),
    FETCH_SEARCHED_ADDRESS_LAT_LONG_COMPLETE: () => ({ isFetchingSearchedAddressLatLong: false }),
    UPDATING_ADDRESS_START: () => ({ isUpdatingAddress: true, isUpdatingAddressError: false }),
    UPDATING_ADDRESS_COMPLETE: ({ addresses }, { customer_address: saved }) => ({
      addresses: saved?.customer_address_id ? withSaved(addresses, withTag(saved)) : addresses,
      isUpdatingAddress: false,
      isUpdatingAddressError: false,
      isSetToDeliveryAddress: false,
    }),
    UPDATING_ADDRESS_ERROR: () => ({
      isUpdatingAddress: false,
      isUpdatingAddressError: true,
      isSetToDeliveryAddress: false,
    }),
    FETCH_SAVED_ADDRESS_LIST_START: () => ({ isLoadingSavedAddress: true, hasAddressList: false }),
    FETCH_SAVED_ADDRESS_LIST_COMPLETE: (state, addresses) => ({
      addresses: addresses?.map(withTag) ?? state.addresses,
      isLoadingSavedAddress: false,
      hasAddressList: state.hasAddressList || Boolean(addresses),
    }),
    SET_DELIVERY_ADDRESS: (_, deliveryAddress) => ({ deliveryAddress, isSetToDeliveryAddress: false }),
    IS_SET_TO_DELIVERY_ADDRESS: (_, isSetToDeliveryAddress) => ({ isSetToDeliveryAddress }),
    SET_CONFIRM_DELIVERY_LOCATION_TITLE: (_, isConfirmed) => ({ isConfirmDeliveryAddressTitle: isConfirmed }),
    DELETE_ADDRESS_START: () => ({}),
    DELETE_ADDRESS_SUCCESS: ({ addresses }, addressId) => ({
      addresses: addresses.filter(({ customer_address_id }) => customer_address_id !== addressId),
    }),
    DELETE_ADDRESS_FAILURE: (_, addresses) => ({ addresses }),
  },
  (state, key, stored) =>
    key === 'locationState' && stored
      ? {
          ...state,
          ...stored,
          addresses: ((stored.addresses as SavedAddress[] | undefined) ?? state.addresses).map(withTag),
          ...launchDefaults,
          hasLocationServiceOff: false,
        }
      : { ...state, ...launchDefaults },
);

export const selectUserLatLong = (state: RootState) => state.locationState.userLatLong;
export const selectHasLocationPermission = (state: RootState) => state.locationState.hasLocationPermission;
export const selectSavedAddresses = (state: RootState) => state.locationState.addresses;
/** False only if the guest is known to have no saved addresses. */
export const selectMayHaveAddresses = ({ locationState }: RootState) =>
  locationState.addresses.length > 0 || !locationState.hasAddressList;
export const selectDeliveryAddress = (state: RootState) => state.locationState.deliveryAddress;
