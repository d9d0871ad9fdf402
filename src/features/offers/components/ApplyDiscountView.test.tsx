import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { OutletSettingsPayload } from '@/constants/records/outlet';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { ApplyDiscountView } from './ApplyDiscountView';

jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn() }));
jest.mock('../actions/applyOffer', () => ({ applyOffer: () => async () => true }));

const suggest = (offer_id: number, coupon_code: string) =>
  store.dispatch(
    actionDispatcher('FETCH_SUGGESTED_OFFERS_LIST_COMPLETE', [{ offer_id, coupon_code, is_unloacked: true }]),
  );

test('a guest can apply the next suggested offer after the first one', async () => {
  store.dispatch(
    actionDispatcher('FETCH_OUTLET_SETTINGS_COMPLETE', { isEnableOfferSuggestion: 1 } as OutletSettingsPayload),
  );
  suggest(1, 'BITE75');
  render(
    <Provider store={store}>
      <ApplyDiscountView />
    </Provider>,
  );
  const button = (code: string) => screen.getByRole('button', { name: new RegExp(code) });
  await act(async () => fireEvent.click(button('BITE75')));
  expect(button('BITE75')).toHaveProperty('disabled', true);
  act(() => void suggest(2, 'FEAST'));
  expect(button('FEAST')).toHaveProperty('disabled', false);
});
