interface AddressComponent {
  long_name: string;
  types?: string[];
}

/** The server's response for a location. Only the first entry is used. */
export type GeocodingReply = {
  status: string;
  results?: { address_components?: AddressComponent[] }[];
}[];

const areaTypes = ['point_of_interest', 'neighborhood', 'sublocality_level_1', 'sublocality_level_2', 'locality'];

const isOneOf =
  (...wanted: string[]) =>
  ({ types = [] }: AddressComponent) =>
    types.some((type) => wanted.includes(type));

/** Returns `undefined` if the server knows no address for the location. */
export const readPlaceNames = (reply?: GeocodingReply) => {
  const [answer] = reply ?? [];
  const components = answer?.status === 'OK' ? (answer.results?.[0]?.address_components ?? []) : [];
  const [first] = components;
  if (!first) return undefined;
  const isCity = isOneOf('locality');
  return {
    currentLocation: components
      .filter((component) => !isCity(component))
      .map(({ long_name }) => long_name)
      .join(', '),
    region: (components.find(isOneOf(...areaTypes)) ?? first).long_name,
    city: components.find(isCity)?.long_name ?? '',
    state: components.find(isOneOf('administrative_area_level_1'))?.long_name ?? '',
  };
};
