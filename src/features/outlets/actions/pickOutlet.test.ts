import { playServer } from '@/api/server.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { toggleOutletCitySelectionModal, toggleOutletSelectionModal } from '@/store/setters/modals';
import { store } from '@/store/store';
import { outletWith, timing } from '../rules/hours.fixture';
import { pickOutlet } from './pickOutlet';

const { dispatch, getState } = store;
const outlet = (outlet_id: number) => outletWith({ outlet_id, ...timing('00:00-23:59') });
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

const inCard = { isKeptWhenSelected: true };
interface Situation {
  hasPermission?: boolean;
  hasMenu?: boolean;
  isForBooking?: boolean;
}

// The app is at outlet 1. What is picked, how, and: the app's outlet, the booking's, and whether any work was started.
test.each<[string, number, Partial<typeof inCard>, Situation, unknown[]]>([
  ['another outlet', 2, inCard, {}, [2, undefined, true]],
  ['the same one', 1, inCard, {}, [1, undefined, false]],
  ['the same one, without a position', 1, inCard, { hasPermission: false }, [1, undefined, true]],
  ['the same one, without its menu', 1, inCard, { hasMenu: false }, [1, undefined, true]],
  ['the same one, in the directory', 1, {}, {}, [1, undefined, true]],
  ['another one for a booking', 2, inCard, { isForBooking: true }, [1, 2, false]],
  ['the same one for a booking', 1, inCard, { isForBooking: true }, [1, 1, false]],
])(
  'a pick of %s',
  async (_, picked, options, { hasPermission = true, hasMenu = true, isForBooking = false }, expected) => {
    dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet(1)));
    dispatch(actionDispatcher('SET_OUTLET_FOR_DINE_IN_TABLE_BOOKING_REQUEST', null));
    dispatch(actionDispatcher('FETCH_MENU_COMPLETE', hasMenu ? { offers: [] } : undefined));
    dispatch(actionDispatcher('CHECK_HAS_LOCATION_PERMISSION', hasPermission));
    dispatch(toggleOutletCitySelectionModal({ isVisible: !isForBooking }));
    dispatch(
      toggleOutletSelectionModal({ isVisible: isForBooking, isOutletSelectionForTableBookingRequest: isForBooking }),
    );
    const { received } = playServer({});

    dispatch(pickOutlet(outlet(picked), options));
    await settled();
    const { selectedOutLet, selectedOutletForDineInTableBookingRequest: ofBooking } = getState().applicationState;
    expect([selectedOutLet?.outlet_id, ofBooking?.outlet_id, received.length > 0]).toEqual(expected);

    const { isShowOutletCitySelectionModal, isShowOutletSelectionModal, ...modals } = getState().uiModalsState;
    expect([isShowOutletCitySelectionModal, isShowOutletSelectionModal]).toEqual([false, false]);
    // Else every later pick would be the booking's as well.
    expect(modals.isOutletSelectionForTableBookingRequest).toBeFalsy();
  },
);
