import { calculateDiscountedPrice, checkIsOfferIsInDateRange, getSecondaryCategoryId } from './menuOffers';

const noon = new Date('2024-05-14T12:00');

test.each([
  ['11:00:00', '15:00:00', true],
  ['18:00:00', '23:00:00', false],
  ['22:00:00', '13:00:00', true],
  ['2024-05-01', '2024-05-14', true],
  ['2024-05-01', '2024-05-13', false],
  ['2024-05-15', '2024-05-20', false],
  ['2024-05-14 11:00:00', '2024-05-14 11:59:59', false],
  ['2024-05-14T11:00:00', '2024-05-14T12:30:00', true],
  ['2024-05-01', null, true],
  ['2024-05-01', 'soon', true],
])('an offer from %s until %s is valid at noon on 14 May 2024: %s', (startDate, endData, isValid) => {
  expect(checkIsOfferIsInDateRange({ startDate, endData }, noon)).toBe(isValid);
});

test.each([
  [10, '120.50', 108.45],
  [150, 100, 0],
  [10, undefined, 0],
  [undefined, 100, 100],
])('%s percent off a price of %s is %s', (discountValue, price, discounted) => {
  expect(calculateDiscountedPrice({ discountValue, price })).toBe(discounted);
});

test('the partner category comes from the first link that matches any of the ids', () => {
  const links = [
    { primary_category_id: 1, module_id: 4, secondary_category_id: 30 },
    { primary_category_id: 1, module_id: '7', secondary_category_id: 31 },
    { primary_category_id: 1, module_id: 5, secondary_category_id: 32 },
  ];
  const leadTo = (ids: number[]) => getSecondaryCategoryId({ linkedCoupledOfferData: links, moduleIdToCompare: ids });
  expect([leadTo([5, 7]), leadTo([9]), leadTo([])]).toEqual([31, undefined, undefined]);
});
