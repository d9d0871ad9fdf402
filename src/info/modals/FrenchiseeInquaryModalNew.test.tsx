import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { appPostRequest } from '@/api/client';
import type { ApiResult } from '@/api/results';
import { systemAlert } from '@/platform/systemAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { OverlayHost } from '@/ui/layout/OverlayHost';
import { FrenchiseeInquaryModalNew } from './FrenchiseeInquaryModalNew';

jest.mock('@/api/client', () => ({ appPostRequest: jest.fn() }));
const post = jest.mocked(appPostRequest);
const showAlert = jest.spyOn(systemAlert, 'show').mockImplementation();
const onClose = jest.fn();

const setCallingCode = (countryCode: string) =>
  act(async () => void store.dispatch(actionDispatcher('SET_DEFAULT_COUNTRY_CALLING_CODE', { countryCode })));
const type = (field: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(field), { target: { value } });
const send = () => screen.getByRole('button', { name: 'Send Message' });
const codeButton = () => screen.getByRole('button', { name: /^Select Your Country/ }).textContent;

beforeEach(async () => {
  jest.clearAllMocks();
  await setCallingCode('+91');
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <OverlayHost>
          <FrenchiseeInquaryModalNew isVisible onClose={onClose} />
        </OverlayHost>
      </SafeAreaInsetsContext>
    </Provider>,
  );
});

const refusal = (errors?: Record<string, string>): ApiResult => ({
  success: false,
  msg: '',
  isNetworkError: false,
  error: { data: { errors } },
});

test.each<[string, string, ApiResult, boolean]>([
  ['sent', 'Message sent Succesfully', { success: true, data: { success: true }, msg: '' }, true],
  ['refused because of its phone number', 'Too short', refusal({ number: 'Too short' }), false],
  ['refused for another reason', 'something went wrong', refusal({ city: 'Where?' }), false],
  ['lost', 'something went wrong', { success: false, msg: 'Network Error', isNetworkError: true }, false],
])('if an enquiry is %s, the guest reads "%s"', async (_, message, reply, isDone) => {
  let answer = (_: ApiResult) => {};
  post.mockReturnValue(new Promise((resolve) => (answer = resolve)));

  type('FullName', 'Asha Rao');
  type('email', 'asha');
  type('city', 'Surat');
  expect(send()).toHaveProperty('disabled', true);
  type('10 -', '+91 98765-43210');
  fireEvent.click(send());
  expect(screen.getByRole('alert').textContent).toBe('Please enter a valid e-mail address');

  type('email', 'asha@rao.example ');
  fireEvent.click(send());
  fireEvent.click(send());
  await act(async () => answer(reply));

  expect(post.mock.calls.map(([, body]) => body)).toEqual([
    { name: 'Asha Rao', email: 'asha@rao.example', city: 'Surat', number: '+91 9876543210', message: '' },
  ]);
  expect(showAlert.mock.calls).toEqual([[expect.objectContaining({ title: 'Frenchise Inquiry', message })]]);
  expect(onClose).toHaveBeenCalledTimes(isDone ? 1 : 0);
  expect(screen.getByPlaceholderText('FullName')).toHaveProperty('value', isDone ? '' : 'Asha Rao');
});

test('an enquiry is cleared after a logout', async () => {
  const logIn = (id: number) =>
    act(async () => {
      const session = { userData: { id }, authToken: 'secret', isclubMembership: false, membership: false };
      store.dispatch(actionDispatcher('SET_USER_DATA_ON_OTP_VARIFICATION_COMPLETE', session));
    });
  const written = () => screen.getByPlaceholderText<HTMLInputElement>('FullName').value;
  type('FullName', 'Asha Rao');
  await logIn(1);
  expect(written()).toBe('Asha Rao');
  await act(async () => void store.dispatch(actionDispatcher('LOGOUT_COMPLETE')));
  expect(written()).toBe('');
});

test('the calling code follows the outlet until the guest picks a country', async () => {
  expect(codeButton()).toContain('+91');
  screen.getByPlaceholderText(/^10 -/);
  await setCallingCode('+44');
  expect(codeButton()).toContain('+44');
  // British numbers vary in length, so the placeholder can't say how many digits are needed.
  screen.getByPlaceholderText('Enter phone number');

  fireEvent.click(screen.getByRole('button', { name: /^Select Your Country/ }));
  type('Search by country name...', 'FRANC');
  fireEvent.click(screen.getByRole('button', { name: /^🇫🇷/ }));
  await setCallingCode('+91');
  expect(codeButton()).toContain('+33');
});
