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

const hasType = ({ types = [] }: AddressComponent, ...wantedTypes: string[]) =>
  types.some((type) => wantedTypes.includes(type));

/** Returns `undefined` if the server knows no address for the location. */
export const readPlaceNames = (reply?: GeocodingReply) => {
  const [answer] = reply ?? [];
  const components = answer?.status === 'OK' ? (answer.results?.[0]?.address_components ?? []) : [];
  const [first] = components;
  if (!first) return undefined;
  const isCity = (component: AddressComponent) => hasType(component, 'locality');
  const area = components.find((component) => hasType(component, ...areaTypes)) ?? first;
  const state = components.find((component) => hasType(component, 'administrative_area_level_1'));
  return {
    currentLocation: components
      .filter((component) => !isCity(component))
      .map(({ long_name }) => long_name)
      .join(', '),
    region: area.long_name,
    city: components.find(isCity)?.long_name ?? '',
    state: state?.long_name ?? '',
  };
};
