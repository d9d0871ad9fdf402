import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { PaymentOptionEntry } from '@/constants/records/payment';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { SavedCardList } from './SavedCardList';

const takesTouch = (element: Element) => getComputedStyle(element).pointerEvents !== 'none';

test("a saved card's CVV field can be used while its pay button still ignores presses", () => {
  jest.useFakeTimers();
  const options = { stripe: { 'CREDIT_CARD/DEBIT_CARD': 5 } };
  store.dispatch(actionDispatcher('FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE', options));
  store.dispatch(actionDispatcher('GET_SAVED_PAYMENT_CARDS_SUCCESS', [{ id: 1, last_four_digits: '5454' }]));
  render(
    <Provider store={store}>
      <SavedCardList optionItem={{} as PaymentOptionEntry} isActive disableMessage="" />
    </Provider>,
  );
  fireEvent.click(screen.getByRole('radio'));
  const code = document.querySelector('input')!;
  // A view around the field could block touches, too.
  expect([code, code.parentElement!, code.parentElement!.parentElement!].every(takesTouch)).toBe(true);
  fireEvent.change(code, { target: { value: '123' } });
  expect(takesTouch(screen.getByRole('button'))).toBe(false);
  act(() => jest.advanceTimersByTime(500));
  expect(takesTouch(screen.getByRole('button'))).toBe(true);
  jest.useRealTimers();
});
