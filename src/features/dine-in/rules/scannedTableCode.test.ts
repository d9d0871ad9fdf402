import { scannedTableCode } from './scannedTableCode';

jest.mock('@/constants/buildSettings', () => ({
  ...jest.requireActual<object>('@/constants/buildSettings'),
  FB_DEEP_LINK_SCHEMA: 'dine://',
  DEEP_LINK_URL: 'https://links.example/app?',
}));

test.each([
  ['RIVER1', 'RIVER1'],
  ['GARDEN%201', 'GARDEN 1'],
  ['100%', '100%'],
  ['https://elsewhere.example/tables/GARDEN%201', 'GARDEN 1'],
  ['https://elsewhere.example/tableId/RIVER1', 'RIVER1'],
  ['https://links.example/app?tableIdRIVER1&utm_source=table', 'RIVER1'],
  ['https://links.example/app?table_id=GARDEN%2FA%25201', 'GARDEN/A%201'],
  ['dine://home?table_id=RIVER1', 'RIVER1'],
])('the QR code "%s" opens table "%s"', (text, code) => {
  expect(scannedTableCode(text)).toBe(code);
});
