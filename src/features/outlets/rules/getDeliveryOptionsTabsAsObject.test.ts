import type { OrderingMode, OrderingModeKey, RestaurantOrderingMode } from '@/constants/records/outlet';
import { checkIsOrderingModeOff } from './checkIsOff';
import { getDeliveryOptionsTabsAsObject } from './getDeliveryOptionsTabsAsObject';
import { label, on, outletWith, timing } from './hours.fixture';

const NOON = on(2, '12:00');
const TABS = (['delivery', 'takeaway', 'dine_in'] as const).map((tab) => ({ tab, display_name: '' }));

const tabOf = (kind: RestaurantOrderingMode): OrderingModeKey =>
  kind === 'delivery' || kind === 'takeaway' ? kind : 'dine_in';

/** "qsr" is open at noon, "qsr:off" opens in the evening, and "qsr:disabled" never opens. */
const mode = (text: string, id = 1): OrderingMode => {
  const [kind, state] = text.split(':') as [RestaurantOrderingMode, string?];
  return {
    tab: tabOf(kind),
    restaurant_ordering_mode: kind,
    restaurant_ordering_mode_id: id,
    is_enabled: state !== 'disabled',
    is_available: true,
    ...timing(state === 'off' ? '18:00-22:00' : '11:00-15:00'),
  };
};

const build = (fields: Parameters<typeof outletWith>[0], isAddDineIn?: boolean) =>
  getDeliveryOptionsTabsAsObject({ outlet: outletWith(fields), isAddDineIn, label }, NOON);

test.each([
  ['delivery fine_dine:off qsr takeaway', 'qsr'],
  ['delivery takeaway fine_dine:off qsr:off', 'qsr'],
  ['delivery fine_dine qsr:off takeaway', 'fine_dine'],
  ['fine_dine self_serve', 'self_serve'],
  ['self_serve fine_dine delivery', 'fine_dine'],
  ['fine_dine self_serve:disabled takeaway', 'fine_dine'],
  ['delivery fine_dine qsr:off', 'fine_dine'],
  ['fine_dine qsr', 'qsr'],
  ['delivery fine_dine:disabled', undefined],
])('with the ordering modes "%s", the service of the dine-in tab is %s', (modes, kind) => {
  const ordering_modes = modes.split(' ').map((text) => mode(text));
  const tabs = build({ ordering_modes_tabs: TABS, ordering_modes });
  expect(tabs.dine_in?.restaurantOrderingMode).toBe(kind);
});

test('a tab is off if all of its modes are switched off', () => {
  const tabs = build({
    ...timing('11:00-15:00'),
    ordering_modes_tabs: TABS,
    ordering_modes: [mode('delivery:disabled')],
  });
  const isOff = (orderingModeData = tabs.delivery) => checkIsOrderingModeOff({ orderingModeData }, NOON);
  expect([isOff(), isOff(tabs.takeaway)]).toEqual([true, false]);
});

test('tabs without a name are labelled with their key', () => {
  const unknown = { tab: 'drone' as OrderingModeKey, display_name: 'Drone' };
  const tabs = Object.values(build({ ordering_modes_tabs: [unknown, ...TABS] }));
  expect(tabs.map((tab) => [tab.id, tab.key, tab.label])).toEqual([
    [0, 'delivery', 'delivery'],
    [1, 'takeaway', 'takeaway'],
    [2, 'dine_in', 'dine_in'],
  ]);
});

test('a mode without hours of its own uses those of the outlet', () => {
  const bare = { timeslots: [], time_slot_setting: null };
  const tabs = build({
    ...timing('10:00-13:00'),
    ordering_modes_tabs: TABS,
    ordering_modes: [
      mode('delivery:off', 7),
      { ...mode('takeaway'), ...bare },
      { ...mode('qsr'), ...bare, next_opening_time: '2024-05-14 19:00:00' },
    ],
  });
  expect(tabs).toMatchObject({
    delivery: {
      ...timing('18:00-22:00'),
      orderingModeId: 7,
      isCurrentlyAvailable: null,
      todaysNextAvailability: '06:00 PM',
    },
    takeaway: { ...timing('10:00-13:00'), isCurrentlyAvailable: '12:00 PM' },
    dine_in: { timeslots: [], nextOpeningTime: '2024-05-14 19:00:00', todaysNextAvailability: '07:00 PM' },
  });
});

test('an outlet with bill payments always has a dine-in tab', () => {
  const settings = { is_open: true, is_bill_payment_enabled: 1 };
  const staticTab = { id: 2, label: 'Dine In', isStatic: true, orderingModeId: null, timeslots: [] };
  expect(build({ settings, ordering_modes_tabs: TABS.slice(0, 2) }).dine_in).toMatchObject(staticTab);
  expect(build({ settings, ordering_modes_tabs: TABS }).dine_in?.isStatic).toBeUndefined();
  expect(build({}, true).dine_in?.id).toBe(0);
  expect(build({})).toEqual({});
});
