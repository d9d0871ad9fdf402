import { simulateServer } from '@/api/server.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleOutletCitySelectionModal, toggleOutletSelectionModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { outletWith, timing } from '../rules/hours.fixture';
import { pickOutlet } from './pickOutlet';

const { dispatch, getState } = store;
const outlet = (outlet_id: number) => outletWith({ outlet_id, ...timing('00:00-23:59') });
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

const inCard = { skipIfSelected: true };
interface Situation {
  hasPermission?: boolean;
  hasMenu?: boolean;
  isForBooking?: boolean;
}

// Outlet 1 is selected. Expected: the app's outlet, the booking's outlet, and whether anything was requested.
test.each<[string, number, Partial<typeof inCard>, Situation, unknown[]]>([
  ['another outlet selects it', 2, inCard, {}, [2, undefined, true]],
  ['the selected outlet loads nothing', 1, inCard, {}, [1, undefined, false]],
  [
    'the selected outlet reloads it if there is no location permission',
    1,
    inCard,
    { hasPermission: false },
    [1, undefined, true],
  ],
  ['the selected outlet reloads it if its menu is missing', 1, inCard, { hasMenu: false }, [1, undefined, true]],
  ['the selected outlet in the store directory reloads it', 1, {}, {}, [1, undefined, true]],
  ['another outlet for a table booking keeps the selected one', 2, inCard, { isForBooking: true }, [1, 2, false]],
  ['the selected outlet for a table booking loads nothing', 1, inCard, { isForBooking: true }, [1, 1, false]],
])(
  'picking %s',
  async (_, picked, options, { hasPermission = true, hasMenu = true, isForBooking = false }, expected) => {
    dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet(1)));
    dispatch(actionDispatcher('SET_OUTLET_FOR_DINE_IN_TABLE_BOOKING_REQUEST', null));
    dispatch(actionDispatcher('FETCH_MENU_COMPLETE', hasMenu ? { offers: [] } : undefined));
    dispatch(actionDispatcher('CHECK_HAS_LOCATION_PERMISSION', hasPermission));
    dispatch(toggleOutletCitySelectionModal({ isVisible: !isForBooking }));
    dispatch(
      toggleOutletSelectionModal({ isVisible: isForBooking, isOutletSelectionForTableBookingRequest: isForBooking }),
    );
    const { received } = simulateServer({});

    dispatch(pickOutlet(outlet(picked), options));
    await settled();
    const { selectedOutLet, selectedOutletForDineInTableBookingRequest: ofBooking } = getState().applicationState;
    expect([selectedOutLet?.outlet_id, ofBooking?.outlet_id, received.length > 0]).toEqual(expected);

    const { isShowOutletCitySelectionModal, isShowOutletSelectionModal, ...modals } = getState().uiModalsState;
    expect([isShowOutletCitySelectionModal, isShowOutletSelectionModal]).toEqual([false, false]);
    // Otherwise, later picks would also be for the booking.
    expect(modals.isOutletSelectionForTableBookingRequest).toBeFalsy();
  },
);
