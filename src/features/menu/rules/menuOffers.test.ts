import { calculateDiscountedPrice, checkIsOfferIsInDateRange, getSecondaryCategoryId } from './menuOffers';

const noon = new Date('2024-05-14T12:00');

test.each([
  ['11:00:00', '15:00:00', 'valid'],
  ['18:00:00', '23:00:00', 'not valid'],
  ['22:00:00', '13:00:00', 'valid'],
  ['2024-05-01', '2024-05-14', 'valid'],
  ['2024-05-01', '2024-05-13', 'not valid'],
  ['2024-05-15', '2024-05-20', 'not valid'],
  ['2024-05-14 11:00:00', '2024-05-14 11:59:59', 'not valid'],
  ['2024-05-14T11:00:00', '2024-05-14T12:30:00', 'valid'],
  ['2024-05-01', null, 'valid'],
  ['2024-05-01', 'soon', 'valid'],
])('an offer from %s until %s is %s at noon on 14 May 2024', (startDate, endData, expected) => {
  expect(checkIsOfferIsInDateRange({ startDate, endData }, noon)).toBe(expected === 'valid');
});

test.each([
  [10, '120.50', 108.45],
  [150, 100, 0],
  [10, undefined, 0],
  [undefined, 100, 100],
])('with a discount of %p percent, a price of %p becomes %p', (discountValue, price, discounted) => {
  expect(calculateDiscountedPrice({ discountValue, price })).toBe(discounted);
});

test('the category of a pair’s second dish comes from the offer’s first link that matches one of the given ids', () => {
  const links = [
    { primary_category_id: 1, module_id: 4, secondary_category_id: 30 },
    { primary_category_id: 1, module_id: '7', secondary_category_id: 31 },
    { primary_category_id: 1, module_id: 5, secondary_category_id: 32 },
  ];
  const leadTo = (ids: number[]) => getSecondaryCategoryId({ linkedCoupledOfferData: links, moduleIdToCompare: ids });
  expect([leadTo([5, 7]), leadTo([9]), leadTo([])]).toEqual([31, undefined, undefined]);
});
