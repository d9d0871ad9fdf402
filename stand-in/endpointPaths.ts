import { endpointRows } from '../src/api/endpoints.ts';

export type EndpointKey = keyof typeof endpointRows;

/** For example, "outletId" for "v2/:languageCode/outlets/:outletId". */
type IdNames<Path extends string> = Path extends `${infer Before}?${string}`
  ? IdNames<Before>
  : Path extends `${infer Before}/${infer After}`
    ? IdNames<Before> | IdNames<After>
    : Path extends ':languageCode' | ':restaurantId'
      ? never
      : Path extends `:${infer Name}`
        ? Name
        : never;

/** The ids in an endpoint's path, named as in `endpointRows`. Leaves out language and restaurant. */
export type PathIds<Key extends EndpointKey> = Record<IdNames<(typeof endpointRows)[Key][1]>, string>;

const trimmed = (path: string) => path.replace(/^\/+|\/+$/g, '');

/** Fewest placeholders first, so that the most specific path wins if several match. */
const endpoints = Object.entries(endpointRows)
  .map(([key, [method, template]]) => {
    const path = trimmed(template.split('?')[0] ?? '');
    return {
      key: key as EndpointKey,
      method: method as string,
      pattern: new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`),
      placeholderCount: path.split(':').length - 1,
    };
  })
  .sort((one, other) => one.placeholderCount - other.placeholderCount);

export interface EndpointMatch {
  key: EndpointKey;
  ids: Record<string, string>;
}

/** Finds all endpoints for a request, because some share a method and path. `methods` lists what the path supports. */
export const findEndpoints = (method: string, path: string): { matches: EndpointMatch[]; methods: string[] } => {
  const withPath = endpoints.flatMap((endpoint) => {
    const match = endpoint.pattern.exec(trimmed(path));
    if (!match) return [];
    const ids = Object.entries(match.groups ?? {}).map(([name, id]) => [name, decodeURIComponent(id)] as const);
    return [{ key: endpoint.key, method: endpoint.method, ids: Object.fromEntries(ids) }];
  });
  return {
    matches: withPath.filter((endpoint) => endpoint.method === method),
    methods: [...new Set(withPath.map((endpoint) => endpoint.method))],
  };
};
