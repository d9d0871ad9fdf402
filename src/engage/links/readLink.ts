import { DEEPLINK_TABLE_ID, TABLE_ID } from '@/constants/appConstants';
import { DEEP_LINK_URL, FB_DEEP_LINK_SCHEMA } from '@/constants/buildSettings';

export interface Link {
  route: string;
  params?: { category_id: string };
  /** Usually one or none. */
  tableCodes: string[];
  /** On the app's web address, rather than in its own scheme. */
  isWeb: boolean;
}

const ownPrefixes = { web: DEEP_LINK_URL, app: FB_DEEP_LINK_SCHEMA };

/** Codes of tables stand encoded in addresses, and here alone they are decoded. A stray "%" is part of the code. */
export const decodedCode = (code: string) => {
  try {
    return decodeURIComponent(code);
  } catch {
    return code;
  }
};

/** What follows the marker of a table, as a folder below it or at once, without further parameters. */
const codeAfterMarker = (text: string) => {
  const [code = ''] = text.split(TABLE_ID)[1]?.replace(/^\/+/, '').split(/[&=?]/) ?? [];
  return decodedCode(code);
};

/** Of several parameters that name a screen the last one wins. A table is shown at home. */
const readParameters = (query: string, link: Link): Link => {
  for (const pair of query.split('&')) {
    const [key = '', value = ''] = pair.split('=');
    const tableCode = key === DEEPLINK_TABLE_ID ? decodedCode(value) : link.isWeb && codeAfterMarker(key);
    if (tableCode) {
      link.tableCodes.push(tableCode);
      link.route = 'home';
    } else if (key === 'category_id' && value) link.params = { category_id: value };
    else if (key === 'navigationlink' && value && link.isWeb) link.route = value;
  }
  return link;
};

/** Only an address with a question mark names a route. */
const readAppLink = (url: string): Link => {
  const [, path = '', query] = /:\/\/([^?]*)(?:\?(.*))?$/s.exec(url) ?? [];
  if (query !== undefined) return readParameters(query, { route: path || 'home', tableCodes: [], isWeb: false });
  return { route: 'home', tableCodes: [codeAfterMarker(path)].filter(Boolean), isWeb: false };
};

/**
 * What a link asks for; nothing when it is none of this app's:
 * `grubvella://cart-detail?category_id=12`, `grubvella://tableIdRIVER1`,
 * `https://links.grubvella.example/app?navigationlink=cart-detail&table_id=RIVER1`
 */
export const readLink = (url: string, { web, app } = ownPrefixes): Link | undefined => {
  const parameters = web ? url.split(web)[1] : undefined;
  if (parameters !== undefined) return readParameters(parameters, { route: 'home', tableCodes: [], isWeb: true });
  return app && url.startsWith(app) ? readAppLink(url) : undefined;
};

/** The table that a link leads to, known before anything of the link is opened; also for a link that is scanned. */
export const readTableCode = (url: string | null, prefixes = ownPrefixes) => {
  if (!url) return undefined;
  return codeAfterMarker(url) || readLink(url, prefixes)?.tableCodes.at(-1);
};
