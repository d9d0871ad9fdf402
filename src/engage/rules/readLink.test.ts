import { readLink, readTableCode } from './readLink';

const own = { web: 'https://links.example/app?', app: 'dine://' };

test.each([
  // In the app's own scheme, a route needs a question mark.
  ['dine://', 'home', undefined, []],
  ['dine://cart-detail', 'home', undefined, []],
  ['dine://cart-detail?', 'cart-detail', undefined, []],
  ['dine://?category_id=12', 'home', '12', []],
  ['dine://category-detail-screen?category_id=12&utm_source=mail', 'category-detail-screen', '12', []],
  ['dine://tableIdT7', 'home', undefined, ['T7']],
  ['dine://tableIdT7&utm_source=mail', 'home', undefined, ['T7']],
  ['dine://tableIdGARDEN%207', 'home', undefined, ['GARDEN 7']],
  ['dine://?table_id=GARDEN%207&table_id=7%', 'home', undefined, ['GARDEN 7', '7%']],
  ['dine://cart-detail?table_id=T7&navigationlink=profile', 'home', undefined, ['T7']],
  ['dine://cart-detail?table_id=&category_id', 'cart-detail', undefined, []],
  // In a web link, the last parameter that sets the screen wins. A table code sets it to home.
  ['https://links.example/app?navigationlink=cart-detail', 'cart-detail', undefined, []],
  ['https://links.example/app?navigationlink=', 'home', undefined, []],
  ['https://links.example/app?table_id=T7&navigationlink=cart-detail', 'cart-detail', undefined, ['T7']],
  ['https://links.example/app?navigationlink=cart-detail&table_id=T7', 'home', undefined, ['T7']],
  ['https://links.example/app?tableIdT7=T8', 'home', undefined, ['T7']],
  ['https://links.example/app?tableId=T8', 'home', undefined, []],
  // Malformed links.
  ['dine://a?b?c=://&&==&%E0%A4%A', 'a', undefined, []],
  ['https://links.example/app?&=&__proto__=1&constructor', 'home', undefined, []],
])('%s opens %s with the category %s and the table codes %j', (url, route, category_id, tableCodes) => {
  expect(readLink(url, own)).toEqual({
    route,
    params: category_id && { category_id },
    tableCodes,
    isWeb: url.startsWith('https'),
  });
});

test.each([
  ['https://elsewhere.example/?navigationlink=cart-detail', own],
  ['sms:dine://cart-detail?', own],
  ['', own],
  ['dine://cart-detail?', { web: '', app: '' }],
])('"%s" is not a link of an app with the prefixes %o', (url, prefixes) => {
  expect(readLink(url, prefixes)).toBeUndefined();
});

test.each([
  [null, undefined],
  ['dine://tableIdT7', 'T7'],
  ['https://links.example/app?tableIdT7&utm_source=mail', 'T7'],
  ['https://links.example/app?table_id=T7&table_id=T8&navigationlink=home', 'T8'],
  ['dine://home?table_id=T7', 'T7'],
  ['dine://table_id=T7', undefined],
  ['dine://home?tableId', undefined],
])('reading the table code from the link %s returns %s', (url, code) => {
  expect(readTableCode(url, own)).toBe(code);
});
