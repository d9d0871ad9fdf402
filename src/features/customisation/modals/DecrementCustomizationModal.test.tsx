import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { addToCart } from '@/features/cart/actions/addToCart';
import { toggleDecrementCustomizationModal } from '@/store/setters/modals';
import { selectCartItems } from '@/store/slices/cartState';
import type { ItemToCustomise } from '@/store/slices/modals/itemModals';
import { store } from '@/store/store';
import { OverlayHost } from '@/ui/layout/OverlayHost';
import { DecrementCustomizationModal } from './DecrementCustomizationModal';

const dish = { id: 7, price: 100, translation: {}, addon_groups: [{}], variants: [] } as unknown as ItemToCustomise;
const toppings = ['Cheese', 'Olives', 'Ham'];

const toppingsInCart = () =>
  selectCartItems(store.getState())[' 7']?.customizations?.map((choices) => choices[5]?.[0]?.name);

test('pressing "−" on two customisations while the phone is busy removes both', async () => {
  jest.useFakeTimers();
  for (const [choice_id, name] of toppings.entries()) {
    const customizations = { 5: [{ choice_id, name, group_name: 'Toppings', choicePrice: 20 }] };
    await store.dispatch(addToCart({ ...dish, customizations, amount: 120 }));
  }
  store.dispatch(toggleDecrementCustomizationModal({ isVisible: true, selectedItem: dish }));
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <OverlayHost>
          <DecrementCustomizationModal isVisible onClose={() => {}} />
        </OverlayHost>
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const [cheese, olives] = screen.getAllByRole('button', { name: 'Decrease quantity' });
  fireEvent.click(cheese!);
  fireEvent.click(olives!);
  await act(async () => jest.advanceTimersByTime(500));
  expect(toppingsInCart()).toEqual(['Ham']);
});
