interface AddressComponent {
  long_name: string;
  types?: string[];
}

/** What the server answers about a point: the first entry counts. */
export type GeocodingReply = {
  status: string;
  results?: { address_components?: AddressComponent[] }[];
}[];

const areaTypes = ['point_of_interest', 'neighborhood', 'sublocality_level_1', 'sublocality_level_2', 'locality'];

const isOneOf =
  (...wanted: string[]) =>
  ({ types = [] }: AddressComponent) =>
    types.some((type) => wanted.includes(type));

/** The names of a point, or nothing when the server knows none. */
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
