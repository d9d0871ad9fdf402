import type { OrderingModeTab, Outlet } from '@/constants/records/outlet';
import type { Label } from '@/shell/label';
import { capitalizeFirstLetter } from './capitalizeFirstLetter';
import { checkIsOrderingModeOff, checkIsOutletOff } from './checkIsOff';
import { getDeliveryConfigAvailabilityMessage, getOutletAvailabilityMessage } from './nextOpeningTexts';
import type { Moment } from './openings';
import { getTodaysExpandedSlots, isHas24HoursTiming } from './timeSlots';

/** In spite of its name, guests see this. It is in English, whatever their language. */
export const serviceUnavailableMockData = {
  primary: 'STORE IS OFF',
  secondary: 'This store is currently not accepting orders. Please try ordering later or from another store.',
};

interface ServiceTexts {
  primary: string;
  secondary: string;
}

interface Service {
  label: Label;
  /** The tab of the selected ordering mode. */
  tab: OrderingModeTab | undefined;
  outlet: Outlet | null;
}

/**
 * Says when the selected mode opens next. If its tab was built while the mode was still open, works this out from the
 * opening hours.
 */
const getModeOffText = ({ label, tab, outlet }: Service, now?: Moment) => {
  if (!tab) return label('temporary_off');
  const isModePaused = !tab.isAvailable;
  const isOutletPaused = !outlet?.settings?.is_open;
  // Nobody knows when a pause ends, unless the server has sent the next opening.
  const isEndUnknown = (isModePaused && !tab.nextOpeningTime) || (isOutletPaused && !outlet?.next_opening_time);
  if (isEndUnknown) return label('temporary_off');
  return (
    getDeliveryConfigAvailabilityMessage({ label, tabItem: tab }) ??
    getOutletAvailabilityMessage({ label, selectedOutLet: tab }, now)
  );
};

/** The notice that home shows above its blurred content. */
export const getServiceClosedTexts = (
  {
    isOutletOff,
    areAllOrderingModesOff,
    ...service
  }: Service & { isOutletOff: boolean; areAllOrderingModesOff: boolean },
  now?: Moment,
): ServiceTexts => {
  if (isOutletOff) return serviceUnavailableMockData;
  const { label, tab } = service;
  return {
    primary: areAllOrderingModesOff
      ? label('outlet_is_off', 'Outlet is currently Off')
      : `${capitalizeFirstLetter(tab?.label ?? '')} ${label('is_currently_off', 'is currently Off')}`,
    secondary: getModeOffText(service, now),
  };
};

/** In the last half hour, guests see that the outlet is closing. For the last 15 minutes, the text changes. */
const CLOSING_MINUTES = 30;
const CLOSING_SOON_MINUTES = 15;

const isClosing = ({ tab, outlet }: Service, minutesLeft: number, now?: Moment) => {
  const todaysSlots = getTodaysExpandedSlots(
    { outletTimingSlots: outlet?.timeslots, timeSlotsSettings: outlet?.time_slot_setting },
    now,
  );
  const isPaused = !tab?.isAvailable || !outlet?.settings?.is_open;
  if (isPaused || isHas24HoursTiming({ timeslots: todaysSlots })) return false;
  return minutesLeft > 0 && minutesLeft <= CLOSING_MINUTES;
};

interface OrderingModeInfo extends Partial<ServiceTexts> {
  /** True if the outlet closes soon, false if the selected mode is off. */
  isClosing: boolean;
}

/** The notice that home and cart show below the ordering modes. */
export const getOrderingModeInfo = (
  { minutesLeft, ...service }: Service & { minutesLeft: number | null },
  now?: Moment,
): OrderingModeInfo | undefined => {
  const { label, tab, outlet } = service;
  if (!tab || tab.isStatic) return undefined;
  if (minutesLeft && isClosing(service, minutesLeft, now)) {
    const text =
      minutesLeft > CLOSING_SOON_MINUTES
        ? `${label('closing_in_thirty_min', 'closing in 30Min  ')} `
        : label('closing_soon', 'closing soon ');
    return { isClosing: true, primary: text };
  }
  if (checkIsOutletOff({ outlet }, now) || !checkIsOrderingModeOff({ orderingModeData: tab }, now)) return undefined;
  const state = tab.isEnabled ? label('is_currently_off', 'is currently Off') : label('is_closed', 'is closed');
  return { isClosing: false, primary: `${tab.label} ${state}`, secondary: getModeOffText(service, now) };
};
