import { endpointRows } from '../src/api/endpoints.ts';

export type EndpointKey = keyof typeof endpointRows;

type Names<Path extends string> = Path extends `${infer Before}?${string}`
  ? Names<Before>
  : Path extends `${infer Before}/${infer After}`
    ? Names<Before> | Names<After>
    : Path extends ':languageCode' | ':restaurantId'
      ? never
      : Path extends `:${infer Name}`
        ? Name
        : never;

/** The ids in an endpoint's path, named as in `endpointRows`. Leaves out language and restaurant. */
export type PathIds<Key extends EndpointKey> = Record<Names<(typeof endpointRows)[Key][1]>, string>;

const trimmed = (path: string) => path.replace(/^\/+|\/+$/g, '');

/** Fewest placeholders first, so that the most specific path wins if several match. */
const patterns = Object.entries(endpointRows)
  .map(([key, [method, template]]) => {
    const path = trimmed(template.split('?')[0] ?? '');
    return {
      key: key as EndpointKey,
      method: method as string,
      pattern: new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`),
      placeholders: path.split(':').length,
    };
  })
  .sort((one, other) => one.placeholders - other.placeholders);

export interface EndpointMatch {
  key: EndpointKey;
  ids: Record<string, string>;
}

/** Finds all endpoints for a request, because some share method and path. `methods` lists what the path supports. */
export const findEndpoints = (method: string, path: string): { matches: EndpointMatch[]; methods: string[] } => {
  const fitting = patterns.flatMap((row) => {
    const found = row.pattern.exec(trimmed(path));
    if (!found) return [];
    const ids = Object.entries(found.groups ?? {}).map(([name, id]) => [name, decodeURIComponent(id)] as const);
    return [{ ...row, ids: Object.fromEntries(ids) }];
  });
  return {
    matches: fitting.filter((row) => row.method === method).map(({ key, ids }) => ({ key, ids })),
    methods: [...new Set(fitting.map((row) => row.method))],
  };
};
