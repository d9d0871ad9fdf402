import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { OverlayHost } from '@/ui/layout/OverlayHost';
import { IntlPhoneInput, type PhoneNumberChange } from './IntlPhoneInput';

test('the phone field reports its mask and every accepted edit', () => {
  const reports: string[] = [];
  const reportNumber = ({ dialCode, unmaskedPhoneNumber, phoneNumber, isVerified }: PhoneNumberChange) =>
    reports.push(`${dialCode} ${unmaskedPhoneNumber} = ${phoneNumber}${isVerified ? ', complete' : ''}`);
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <OverlayHost>
          <IntlPhoneInput
            defaultCountry="+91"
            value="987654"
            onChangeText={reportNumber}
            getPhoneInputMask={(mask) => reports.push(mask)}
          />
        </OverlayHost>
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const field = () => screen.getByRole('textbox', { name: 'Phone number' }) as HTMLInputElement;
  expect(reports.splice(0)).toEqual(['99999 99999', '+91 987654 = 98765 4']);

  fireEvent.change(field(), { target: { value: '+91 98765 43210' } });
  expect(reports.splice(0)).toEqual(['+91 9876543210 = 98765 43210, complete']);

  fireEvent.change(field(), { target: { value: '98765 432101' } });
  expect([reports, field().value]).toEqual([[], '98765 43210']);

  fireEvent.click(screen.getByRole('button', { name: /\+91$/ }));
  fireEvent.change(screen.getByPlaceholderText('Filter'), { target: { value: 'united st' } });
  fireEvent.click(screen.getByRole('button', { name: /United States/ }));
  expect(reports.splice(0)).toEqual(['(999) 999-9999']);
  expect(field().value).toBe('');

  fireEvent.change(field(), { target: { value: '4155' } });
  expect(reports).toEqual(['+1 4155 = (415) 5']);
});
