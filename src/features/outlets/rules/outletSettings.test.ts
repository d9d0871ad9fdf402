import type { OrderingModeKey, OrderingModeTabs } from '@/constants/records/outlet';
import { getDeliveryOptionsTabsAsObject } from './getDeliveryOptionsTabsAsObject';
import { label, outletWith } from './hours.fixture';
import { chooseOrderingMode, getOutletSettingsPayload } from './outletSettings';

test('settings that an outlet omits are taken from the stored ones', () => {
  const stored = { currencySymbol: '£', currencyCode: 'GBP', fassaiLicenseNo: '42' };
  const selectedOutLet = outletWith({ settings: { currency_symbol: '€', show_offer_suggestion: 1 } });
  const outlet = outletWith({
    settings: null,
    outlet_screen_display_configurations: [
      { section_name: 'third', display_rank: 10 },
      { section_name: 'first', display_rank: 2 },
      { section_name: 'second', display_rank: 2 },
    ],
  });
  const payload = getOutletSettingsPayload(outlet, { ...stored, selectedOutLet }, label);
  expect(payload).toMatchObject({ currencySymbol: '€', currencyCode: 'GBP', isEnableOfferSuggestion: 1 });
  expect(payload.fassaiLicenseNo).toBe('42');
  expect(payload.outletScreenDisplayConfiguration.map((section) => section.section_name)).toEqual([
    'first',
    'second',
    'third',
  ]);
});

const tabs = (...keys: OrderingModeKey[]): OrderingModeTabs =>
  getDeliveryOptionsTabsAsObject({
    outlet: outletWith({ ordering_modes_tabs: keys.map((tab) => ({ tab, display_name: tab })) }),
    label,
  });

test.each<[string, OrderingModeTabs, Parameters<typeof chooseOrderingMode>[1], OrderingModeKey]>([
  ['the first one', tabs('takeaway', 'dine_in'), { selected: 'delivery', isSelectedKept: false }, 'takeaway'],
  [
    'the first one if the selected one is not offered',
    tabs('takeaway', 'dine_in'),
    { selected: 'delivery', isSelectedKept: true },
    'takeaway',
  ],
  [
    'the first one if the selected one should not be kept',
    tabs('takeaway', 'dine_in'),
    { selected: 'dine_in', isSelectedKept: false },
    'takeaway',
  ],
  [
    'the selected one if it should be kept',
    tabs('takeaway', 'dine_in'),
    { selected: 'dine_in', isSelectedKept: true },
    'dine_in',
  ],
  ['delivery if there are no tabs', tabs(), { selected: 'dine_in', isSelectedKept: true }, 'delivery'],
])('the ordering mode for an outlet is %s', (_, orderingModes, wish, expected) => {
  expect(chooseOrderingMode(orderingModes, wish)).toBe(expected);
});
