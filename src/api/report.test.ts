import { crashes } from '@/platform/crashes';
import { report } from './report';

test('of the details only ids, switches and single words are reported', () => {
  const capture = jest.spyOn(crashes, 'capture').mockImplementation();
  const failure = new Error('address_error_on_create_order');

  report('createOrder', failure, { mode: 'dine_in', cartId: 12, isGuest: false, home: '5 High Street', key: 'a8f7c' });

  expect(capture).toHaveBeenCalledWith('createOrder', failure, { mode: 'dine_in', cartId: 12, isGuest: false });
});
