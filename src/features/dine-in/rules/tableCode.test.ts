import { scannedText, tableCodeOf } from './tableCode';

test.each([
  ['RIVER1', 'RIVER1', 'RIVER1'],
  ['grubvella://tableIdRIVER1', 'RIVER1', 'RIVER1'],
  ['https://links.example/tableId/RIVER1', '/RIVER1', 'RIVER1'],
  ['https://links.example/tables/RIVER1', 'https://links.example/tables/RIVER1', 'RIVER1'],
])('%s is compared as %s and asked for as %s', (text, compared, code) => {
  expect([scannedText(text), tableCodeOf(scannedText(text))]).toEqual([compared, code]);
});
