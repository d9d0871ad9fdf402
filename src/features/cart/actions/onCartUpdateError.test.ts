import { AppHttpClient } from '@/api/client';
import type { ApiFailure } from '@/api/results';
import { systemAlert } from '@/platform/systemAlert';
import { navigationRef } from '@/shell/navigationRef';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { cartSnapshotOf, selectIsCartOutOfSync } from '../selectors/cartSync';
import { handleCartErrorAlert } from './handleCartErrorAlert';
import { onCartUpdateError } from './onCartUpdateError';
import { whileCartIsBusy } from './whileCartIsBusy';

const { dispatch, getState } = store;
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'cart', name: 'cart-detail' });
// Leave all requests unanswered, because real ones would outlast the test.
AppHttpClient.defaults.adapter = () => new Promise(() => undefined);
const show = jest.spyOn(systemAlert, 'show').mockImplementation(() => undefined);
const pressOk = () => show.mock.lastCall?.[0].buttons.at(-1)?.onPress?.();

const refuse = async (statusCode: number | undefined, data?: NonNullable<ApiFailure['error']>['data']) => {
  const failure = { success: false, msg: '', isNetworkError: false, statusCode, error: { data } } as const;
  await dispatch(onCartUpdateError(failure));
  return show.mock.lastCall?.[0].message;
};

const rejected = { invalid_items_errors: [{ translation: { 1: { title: 'Soup' } } }] };

test.each([
  ['a field error', 'Too many', undefined, { errors: { items: 'Too many' } }],
  [
    'rejected dishes and a field error',
    'Soup,  ,Too many',
    undefined,
    { cart_errors: rejected, errors: { items: 'Too many' } },
  ],
  ['a message about a taken table', 'Taken', 422, { errors: { items: 'Taken' } }],
  ['status 422 and no message', 'table occupied error', 422, {}],
  ['status 409 and no message', 'there is conflicts in cart update request', 409, {}],
  ['no details', 'unable to update the cart, try again later.', 500, undefined],
])('if the server refuses the cart with %s, the alert says "%s"', async (_, message, status, body) => {
  expect(await refuse(status, body)).toBe(message);
});

test('riders are marked as unavailable if the server refuses the cart for lack of riders', async () => {
  dispatch(actionDispatcher('IS_RIDER_UNAVAILABLE', false));
  await refuse(undefined, { errors: { rider_unavailable: 'All riders are out' } });
  expect(getState().cartState.isRiderUnavailable).toBe(true);
});

test.each([
  ['the guest returns to their previous table', { code: 'RIVER1' }, 7, 'RIVER1', 1],
  [
    'the guest returns to their previous table even if the server has no cart yet',
    { code: 'RIVER1' },
    null,
    'RIVER1',
    1,
  ],
  ['a previous table in another outlet isn’t restored', { code: 'BOPAL1', outlet_id: 2 }, 7, undefined, 1],
  ['a guest without a previous table loses their cart', null, 7, undefined, 0],
  ['a guest who has only opened the scanner loses their cart', { code: 'RIVER2' }, 7, undefined, 0],
])('if someone else has taken the table, %s', async (_, previous, cartId, code, lines) => {
  const entry = { title: 'Soup', price: 1, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 1 };
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', { ' 1': entry }));
  dispatch(actionDispatcher('SET_CART_ID', cartId));
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { code: 'RIVER2' }));
  dispatch(setPreviouslyScannedTable({ data: previous }));
  await refuse(422, {});
  pressOk();
  await new Promise((resolve) => setTimeout(resolve));
  expect(getState().applicationState.tableDetail?.code).toBe(code);
  expect(Object.keys(getState().cartState.cartItems)).toHaveLength(lines);
});

test('the cart stops being busy after the alert even if the server’s response can’t be applied', async () => {
  const entry = { title: 'Soup', price: 1, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 1 };
  dispatch(actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', { ' 1': entry }));
  const data = { success: true as const, cart: { cart_id: 7, cart_items: [{ item_id: 1 }] }, cart_errors: rejected };
  const cartResponse = { success: true as const, data: data as never, msg: '' };
  dispatch(actionDispatcher('FETCH_CATEGORY_LIST_COMPLETE'));
  dispatch(actionDispatcher('UPDATE_CART_START'));
  const sent = cartSnapshotOf(getState());
  await dispatch(whileCartIsBusy('soup', () => dispatch(handleCartErrorAlert({ cartResponse, sent }))));
  expect(getState().uiModalsState.itemIdToUpdate).toBe('soup');
  pressOk();
  await new Promise((resolve) => setTimeout(resolve));
  expect(getState().uiModalsState.itemIdToUpdate).toBeNull();
  expect(selectIsCartOutOfSync(getState())).toBe(true);
});
