import { simulateServer } from '@/api/server.fixture';
import { store } from '@/store/store';
import { fetchVoucherDetail, getVoucherDetail } from './voucherPasses';

const { dispatch, getState } = store;

test.each([
  ['null', null, null],
  ['an empty record', null, {}],
  ['an empty list', null, []],
  ['a pass', { id: 3 }, { id: 3 }],
])('if the server sends %s, the guest’s own pass and the one for sale are %j', async (_, expected, membership) => {
  simulateServer({ 'get-membership-details': { membership }, memberships: { membership } });
  await Promise.all([dispatch(fetchVoucherDetail()), dispatch(getVoucherDetail())]);
  const { voucherCustomerDetail, getVoucherDetail: onSale } = getState().offerState;
  expect([voucherCustomerDetail?.membership, onSale?.membership]).toEqual([expected, expected]);
});
