import type { OrderingModeKey, OrderingModeTabs, Outlet } from '@/constants/records/outlet';
import { getDeliveryOptionsTabsAsObject } from './getDeliveryOptionsTabsAsObject';
import { getOrderingModeDescriptionMessage } from './getOrderingModeDescriptionMessage';
import { type Hours, label, on, outletWith, timing } from './hours.fixture';
import { getOrderingModeInfo, getServiceClosedTexts, serviceUnavailableMockData } from './serviceTexts';

const TUESDAY = 2;

/** An outlet that is open from 11:00 to 23:00, and its takeaway tab with other hours, as they are at `builtAt`. */
const takeaway = (hours: Hours, builtAt: string, fields: { is_available?: boolean } = {}) => {
  const outlet = outletWith({
    ...timing('11:00-23:00'),
    ordering_modes_tabs: [{ tab: 'takeaway', display_name: 'pick-up' }],
    ordering_modes: [
      {
        tab: 'takeaway',
        restaurant_ordering_mode: 'takeaway',
        restaurant_ordering_mode_id: 2,
        is_enabled: true,
        is_available: true,
        ...timing(hours),
        ...fields,
      },
    ],
  });
  return { outlet, tab: getDeliveryOptionsTabsAsObject({ outlet, label }, on(TUESDAY, builtAt)).takeaway };
};

const AT_FOUR = on(TUESDAY, '16:00');

test('the home screen says what is off and when it opens next', () => {
  const texts = (service: ReturnType<typeof takeaway>, areAllOrderingModesOff = false, isOutletOff = false) => {
    const found = getServiceClosedTexts({ ...service, label, areAllOrderingModesOff, isOutletOff }, AT_FOUR);
    return [found.primary, found.secondary];
  };
  const evening = takeaway('18:00-22:00', '16:00');
  expect(texts(evening)).toEqual(['Pick-up is currently Off', 'opens_next 06:00 PM today']);
  expect(texts(evening, true)).toEqual(['Outlet is currently Off', 'opens_next 06:00 PM today']);
  expect(texts(evening, true, true)).toEqual(Object.values(serviceUnavailableMockData));
  expect(texts(takeaway('11:00-15:00 18:00-22:00', '12:00'))[1]).toBe('opens_next 06:00 PM, today');
  expect(texts(takeaway('11:00-22:00', '16:00', { is_available: false }))[1]).toBe('temporary_off');
  expect(texts({ ...evening, tab: undefined })).toEqual([' is currently Off', 'temporary_off']);
});

test.each<[hours: Hours, minutesLeft: number | null, primary: string | undefined]>([
  ['11:00-23:00', null, undefined],
  ['11:00-23:00', 31, undefined],
  ['11:00-23:00', 30, 'closing in 30Min   '],
  ['11:00-23:00', 15, 'closing soon '],
  ['11:00-23:00', 0, undefined],
  ['00:00-23:59', 15, undefined],
])('with the opening hours %s and %s minutes left, the closing notice is %p', (hours, minutesLeft, primary) => {
  const { outlet, tab } = takeaway('11:00-23:00', '16:00');
  const service = { outlet: { ...outlet, ...timing(hours) }, tab, label, minutesLeft };
  expect(getOrderingModeInfo(service, AT_FOUR)?.primary).toBe(primary);
});

test('the cart says that the selected ordering mode is off', () => {
  const info = ({ outlet, tab }: { outlet: Outlet; tab: OrderingModeTabs[OrderingModeKey] }) =>
    getOrderingModeInfo({ outlet, tab, label, minutesLeft: 0 }, AT_FOUR);
  const { outlet, tab } = takeaway('18:00-22:00', '16:00');
  expect(info({ outlet, tab })).toEqual({
    isClosing: false,
    primary: 'pick-up is currently Off',
    secondary: 'opens_next 06:00 PM today',
  });
  expect(info({ outlet, tab: tab && { ...tab, isEnabled: false } })?.primary).toBe('pick-up is closed');
  expect(info({ outlet: { ...outlet, ...timing('20:00-22:00') }, tab })).toBeUndefined();
  expect(info({ outlet, tab: tab && { ...tab, isStatic: true } })).toBeUndefined();
});

test('another ordering mode is only suggested if it takes orders', () => {
  const message = (hours: Hours, selecteddeliveryConfig: OrderingModeKey) => {
    const { outlet } = takeaway(hours, '16:00');
    const activeOrderingModes = getDeliveryOptionsTabsAsObject({ outlet, isAddDineIn: true, label }, AT_FOUR);
    return getOrderingModeDescriptionMessage({ selecteddeliveryConfig, activeOrderingModes, label }, AT_FOUR);
  };
  expect(message('11:00-22:00', 'dine_in')).toBe('try_order_from_pickup');
  expect(message('18:00-22:00', 'takeaway')).toBe('pickup_not_available_desc');
});
