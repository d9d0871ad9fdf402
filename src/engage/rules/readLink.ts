import { DEEPLINK_TABLE_ID, TABLE_ID } from '@/constants/appConstants';
import { DEEP_LINK_URL, FB_DEEP_LINK_SCHEMA } from '@/constants/buildSettings';

export interface Link {
  route: string;
  params?: { category_id: string };
  /** Links rarely name more than one table. */
  tableCodes: string[];
  /** True if the link uses the app's web address instead of its own scheme. */
  isWeb: boolean;
}

const ownPrefixes = { web: DEEP_LINK_URL, app: FB_DEEP_LINK_SCHEMA };

/** Decodes a table code from a URL. Call it only once per code. A stray "%" is part of the code. */
export const decodeTableCode = (code: string) => {
  try {
    return decodeURIComponent(code);
  } catch {
    return code;
  }
};

/** Returns the table code that follows "tableId" in a link, with or without a slash in between. */
const codeAfterMarker = (text: string) => {
  const afterMarker = text.split(TABLE_ID)[1] ?? '';
  const [code = ''] = afterMarker.replace(/^\/+/, '').split(/[&=?]/);
  return decodeTableCode(code);
};

/** Web links can also name the table in the key of a parameter, as in "?tableIdRIVER1". */
const tableCodeIn = (key: string, value: string, isWeb: boolean) => {
  if (key === DEEPLINK_TABLE_ID) return decodeTableCode(value);
  return isWeb ? codeAfterMarker(key) : '';
};

/** A parameter that names a table sets the screen to home. If several parameters set the screen, the last one wins. */
const readParameters = (query: string, { route, isWeb }: Pick<Link, 'route' | 'isWeb'>) => {
  const link: Link = { route, tableCodes: [], isWeb };
  for (const pair of query.split('&')) {
    const [key = '', value = ''] = pair.split('=');
    const tableCode = tableCodeIn(key, value, isWeb);
    if (tableCode) {
      link.tableCodes.push(tableCode);
      link.route = 'home';
    } else if (key === 'category_id' && value) link.params = { category_id: value };
    else if (key === 'navigationlink' && value && isWeb) link.route = value;
  }
  return link;
};

/** Only URLs with a question mark name a route. */
const readAppLink = (url: string): Link => {
  const [, path = '', query] = /:\/\/([^?]*)(?:\?(.*))?$/s.exec(url) ?? [];
  if (query !== undefined) return readParameters(query, { route: path || 'home', isWeb: false });
  return { route: 'home', tableCodes: [codeAfterMarker(path)].filter(Boolean), isWeb: false };
};

/**
 * Reads a link, or returns `undefined` if it isn't one of this app's. Examples:
 * `grubvella://cart-detail?category_id=12`, `grubvella://tableIdRIVER1`,
 * `https://links.grubvella.example/app?table_id=RIVER1&navigationlink=cart-detail`
 */
export const readLink = (url: string, { web, app } = ownPrefixes): Link | undefined => {
  const parameters = web ? url.split(web)[1] : undefined;
  if (parameters !== undefined) return readParameters(parameters, { route: 'home', isWeb: true });
  return app && url.startsWith(app) ? readAppLink(url) : undefined;
};

/** Returns only the table code of a link. Used at launch, after a restart and for scanned links. */
export const readTableCode = (url: string | null, prefixes = ownPrefixes) => {
  if (!url) return undefined;
  return codeAfterMarker(url) || readLink(url, prefixes)?.tableCodes.at(-1);
};
