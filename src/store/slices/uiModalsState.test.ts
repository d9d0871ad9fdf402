import { toggleLoginModal } from '../setters/modals';
import { initialState, uiModalsState as reduce } from './uiModalsState';

const opened = toggleLoginModal({ isVisible: true, number: '+4412345', countryCode: '+44' });

test.each([
  ['nothing the first time', [toggleLoginModal({ isVisible: true, number: '', countryCode: '' })], true, '', '+91'],
  ['the number it was opened with', [opened], true, '+4412345', '+44'],
  ['the previous number after it was closed', [opened, toggleLoginModal(false)], false, '+4412345', '+44'],
  [
    'the previous number if it is opened without one',
    [opened, toggleLoginModal({ isVisible: true })],
    true,
    '+4412345',
    '+44',
  ],
])('the login is prefilled with %s', (_, actions, isShowLoginModal, loginNumber, loginCountryCode) => {
  expect(actions.reduce(reduce, initialState)).toEqual({
    ...initialState,
    isShowLoginModal,
    loginNumber,
    loginCountryCode,
  });
});

test.each([
  ['uiModalsState', { isNativeForceUpdate: true }, { isNativeForceUpdate: true }],
  ['applicationState', { isDeveloperMode: true }, { isVisibleAppDevelopmentSettingModal: true }],
  ['applicationState', { language: 'en' }, {}],
  ['applicationState', undefined, {}],
  ['cartState', { cartId: 12 }, {}],
])('restoring %s with %j only changes these modal fields: %j', (key, payload, changes) => {
  expect(reduce(initialState, { type: 'persist/REHYDRATE', key, payload })).toEqual({
    ...initialState,
    ...changes,
  });
});
