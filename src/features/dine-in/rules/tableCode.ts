import { decodedCode, readTableCode } from '@/engage/links/readLink';

/**
 * The table whose code was scanned. Codes on tables are links, which the phone's own camera opens as well, a bare code, or
 * an address that ends in one.
 */
export const scannedCode = (text: string) => readTableCode(text) ?? decodedCode(text.slice(text.lastIndexOf('/') + 1));
