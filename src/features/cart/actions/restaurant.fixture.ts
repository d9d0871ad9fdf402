import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { cloneDeep } from 'es-toolkit/object/cloneDeep';
import { AppHttpClient } from '@/api/client';
import { DELIVERY_MODE } from '@/constants/appConstants';
import { fetchMenu } from '@/features/menu/actions/fetchMenu';
import { applyOutletSettings } from '@/features/outlets/actions/applyOutletSettings';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { findEndpoints } from '../../../../stand-in/endpointPaths';
import { Refusal } from '../../../../stand-in/route';
import { cartRoutes } from '../../../../stand-in/routes/carts';
import { guestRoutes } from '../../../../stand-in/routes/guest';
import { offerRoutes } from '../../../../stand-in/routes/offers';
import { paymentRoutes } from '../../../../stand-in/routes/payments';
import { restaurantRoutes } from '../../../../stand-in/routes/restaurant';
import { readShape } from '../../../../stand-in/shapes';
import { everydayState } from '../../../../stand-in/state';
import type { World } from '../../../../stand-in/worlds';

/** What happens to a request. With `answer lost`, the server handles the request, but the app gets no response. */
export type Fate = 'answered' | 'lost on the way' | 'answer lost' | 'server fails' | 'refused';

// The test environment doesn't have this function.
globalThis.structuredClone ??= cloneDeep as typeof structuredClone;

const routes = [...cartRoutes, ...guestRoutes, ...offerRoutes, ...paymentRoutes, ...restaurantRoutes];

const answerOf = (world: World, { method = '', url = '', data }: InternalAxiosRequestConfig) => {
  // Tests don't set the restaurant's id, so the app leaves it out of the path.
  const path = url.replace('restaurants//', 'restaurants/1/').replace(/\?.*/, '');
  const { matches } = findEndpoints(method.toUpperCase(), path);
  const match = matches.find(({ key }) => routes.some((each) => each.key === key));
  const route = routes.find(({ key }) => key === match?.key);
  if (!route) return {};
  const sent = typeof data === 'string' ? (JSON.parse(data) as Record<string, unknown>) : {};
  const { values, problems } = readShape(route.body ?? {}, sent);
  if (problems.length > 0) throw new Error(`${url}: ${problems.join('; ')}`);
  const call = { ids: match?.ids ?? {}, query: {}, body: values, language: 'en', origin: '', isLoggedIn: true };
  return route.answer(world, call);
};

/**
 * Opens the demo restaurant in the app and runs its server in the same process. Tests can replace the returned
 * functions to make requests fail or arrive late. `fate` and `delayResponse` only apply to cart requests.
 */
export const openRestaurant = async ({ isMember = false } = {}) => {
  const restaurant = {
    world: { state: everydayState({ isLoggedIn: true }) } as World,
    fate: (): Fate => 'answered',
    delayResponse: (): Promise<unknown> => Promise.resolve(),
    delayRequest: (_request: string): Promise<unknown> | undefined => undefined,
    changeResponse: (answer: object): object => answer,
  };

  const respond = async (config: InternalAxiosRequestConfig, fate: Fate): Promise<AxiosResponse> => {
    const offline = () => new AxiosError('Network Error', 'ERR_NETWORK', config);
    const reply = (status: number, data: object) => ({ status, data, statusText: '', headers: {}, config });
    const fail = (status: number, message: string) =>
      new AxiosError(message, 'ERR_BAD_RESPONSE', config, undefined, reply(status, { success: false, message }));
    await restaurant.delayRequest(`${config.method?.toUpperCase()} ${config.url}`);
    if (fate === 'lost on the way') throw offline();
    if (fate === 'server fails') throw fail(500, 'Out of order');
    if (fate === 'refused') return reply(200, { success: false, message: 'Not now' });
    try {
      const answer = { success: true, ...answerOf(restaurant.world, config) };
      const data = restaurant.changeResponse(JSON.parse(JSON.stringify(answer)) as object);
      if (fate === 'answer lost') throw offline();
      return reply(200, data);
    } catch (error) {
      throw error instanceof Refusal ? fail(error.status, error.message) : error;
    }
  };
  AppHttpClient.defaults.adapter = async (config) => {
    const isCartRequest = /\/carts(\/|$)/.test(config.url ?? '');
    if (!isCartRequest) return respond(config, 'answered');
    const fate = restaurant.fate();
    // The delay starts with the request.
    const delay = restaurant.delayResponse();
    return respond(config, fate).finally(() => delay);
  };

  restaurant.world.state.guest.isClubMember = isMember;
  const outlet = restaurant.world.state.outlets[1];
  if (!outlet) throw new Error('The restaurant has no outlet');
  store.dispatch(actionDispatcher('CLEAR_CART_STATE'));
  store.dispatch(actionDispatcher('SET_USER_HAS_CLUB_MEMBERSHIP', isMember));
  store.dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', DELIVERY_MODE));
  store.dispatch(actionDispatcher('RESET_TABLE_DETAIL', null));
  store.dispatch(setPreviouslyScannedTable());
  store.dispatch(actionDispatcher('SET_SELECTED_OUTLET', outlet));
  store.dispatch(applyOutletSettings({ outlet }));
  await store.dispatch(fetchMenu({ outletId: outlet.outlet_id }));
  store.dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE'));
  return restaurant;
};
