import { TABLE_ID } from '@/constants/appConstants';

/** Codes on tables are a bare code, or an address with the code after a marker or at its end. */
export const scannedText = (text: string) => (text.includes(TABLE_ID) ? (text.split(TABLE_ID)[1] ?? '') : text);

export const tableCodeOf = (text: string) => text.slice(text.lastIndexOf('/') + 1);
