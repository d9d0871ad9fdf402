import { crashes } from '@/platform/crashes';
import { report } from './report';

test('details are only reported if they are numbers, booleans or single words', () => {
  const capture = jest.spyOn(crashes, 'capture').mockImplementation();
  const failure = new Error('address_error_on_create_order');

  report('createOrder', failure, { mode: 'dine_in', cartId: 12, isGuest: false, home: '5 High Street', key: 'a8f7c' });

  expect(capture).toHaveBeenCalledWith('createOrder', failure, { mode: 'dine_in', cartId: 12, isGuest: false });
});
