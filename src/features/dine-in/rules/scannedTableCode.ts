import { decodeTableCode, readTableCode } from '@/engage/rules/readLink';

/**
 * Returns the table's code from the text of a QR code. The text can be a link into the app, a web address that ends
 * with the code, or the code alone.
 */
export const scannedTableCode = (text: string) =>
  readTableCode(text) ?? decodeTableCode(text.slice(text.lastIndexOf('/') + 1));
