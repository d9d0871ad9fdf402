import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { simulateServer } from '@/api/server.fixture';
import { addToCart } from '@/features/cart/actions/addToCart';
import { useAppSelector } from '@/store/hooks';
import { selectCartItems } from '@/store/slices/cartState';
import { store } from '@/store/store';
import { CartItemsList } from './CartItemsList';

const Lines = () => <CartItemsList items={useAppSelector(selectCartItems)} />;
const toppings = ['Cheese', 'Olives', 'Ham'];

test('pressing "−" on two lines of the same dish while the phone is busy removes both', async () => {
  jest.useFakeTimers();
  simulateServer({ '': 'held' });
  for (const [choice_id, name] of toppings.entries()) {
    const customizations = { 5: [{ choice_id, name, group_name: 'Toppings', choicePrice: 20 }] };
    await store.dispatch(addToCart({ id: 7, price: 100, amount: 120, customizations }));
  }
  render(
    <Provider store={store}>
      <Lines />
    </Provider>,
  );
  const [cheese, olives] = screen.getAllByRole('button', { name: 'Decrease quantity' });
  fireEvent.click(cheese!);
  fireEvent.click(olives!);
  await act(async () => jest.advanceTimersByTime(500));
  const left = selectCartItems(store.getState())[' 7']?.customizations;
  expect(left?.map((choices) => choices[5]?.[0]?.name)).toEqual(['Ham']);
});
