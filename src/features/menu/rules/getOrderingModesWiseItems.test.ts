import type { ModeDetail } from '@/constants/records/menu';
import type { OrderingModeTabs } from '@/constants/records/outlet';
import { getOrderingModesWiseItems } from './getOrderingModesWiseItems';
import { dinner, lunch } from './menu.fixture';

const tabs = {
  delivery: { orderingModeId: 4, timeslots: lunch, next_opening_time: 'soon', time_slot_setting: null },
  takeaway: {},
} as unknown as OrderingModeTabs;

const filter = (ordering_modes: ModeDetail[], selectedDeliveryConfig: 'delivery' | 'takeaway' = 'delivery') =>
  getOrderingModesWiseItems({
    dataToFilter: [{ id: 1, ordering_modes }],
    activeOrderingModesAsKeyValues: tabs,
    selectedDeliveryConfig,
  })[0]?.orderingModeData;

test('if a menu entry lists the selected mode twice, the later details are used', () => {
  const details = [4, '4', 5].map((restaurant_ordering_mode_id, price) => ({ restaurant_ordering_mode_id, price }));
  expect(filter(details)?.price).toBe(1);
  expect(filter(details.slice(2))).toBeUndefined();
});

test("a menu entry's own hours replace those of the ordering mode", () => {
  const ofMode = { timeslots: lunch, next_opening_time: 'soon', time_slot_setting: null };
  expect(filter([{ restaurant_ordering_mode_id: 4, time_slots: [] }])).toMatchObject(ofMode);
  const own = { restaurant_ordering_mode_id: 4, time_slots: dinner, next_available_time: null };
  expect(filter([own])).toMatchObject({ timeslots: dinner, next_opening_time: null, time_slot_setting: undefined });
});

test('a tab without an ordering mode only has menu entries without one', () => {
  expect(filter([{ restaurant_ordering_mode_id: 4 }], 'takeaway')).toBeUndefined();
  expect(filter([{ price: 5 }], 'takeaway')).toMatchObject({ price: 5 });
});
