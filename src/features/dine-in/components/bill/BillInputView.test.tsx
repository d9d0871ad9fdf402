import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { setUserEnteredBillValue } from '@/store/setters/dineIn';
import { store } from '@/store/store';
import { BillInputView } from './BillInputView';

test.each(['0.5', '.5'])('a guest can type the amount %s digit by digit', (amount) => {
  store.dispatch(setUserEnteredBillValue(0));
  render(
    <Provider store={store}>
      <BillInputView />
    </Provider>,
  );
  const field = screen.getByRole<HTMLInputElement>('textbox');
  for (const key of amount) fireEvent.change(field, { target: { value: field.value + key } });
  expect(field.value).toBe(amount);
  expect(store.getState().applicationState.userEnteredBillValue).toBe(amount);
});
