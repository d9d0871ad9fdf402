import { playServer } from '@/api/server.fixture';
import { store } from '@/store/store';
import { fetchVoucherDetail, getVoucherDetail } from './voucherPasses';

const { dispatch, getState } = store;

test.each([
  ['none', null, null],
  ['none, in an empty record', {}, null],
  ['none, in a list', [], null],
  ['one', { id: 3 }, { id: 3 }],
])('of passes the guest has, and may buy, %s', async (_, membership, expected) => {
  playServer({ 'get-membership-details': { membership }, memberships: { membership } });
  await Promise.all([dispatch(fetchVoucherDetail()), dispatch(getVoucherDetail())]);
  const { voucherCustomerDetail, getVoucherDetail: onSale } = getState().offerState;
  expect([voucherCustomerDetail?.membership, onSale?.membership]).toEqual([expected, expected]);
});
