import { toggleLoginModal } from '../setters/modals';
import { initialState, uiModalsState as reduce } from './uiModalsState';

const opened = toggleLoginModal({ isVisible: true, number: '+4412345', countryCode: '+44' });

test.each([
  [
    'has no number the first time',
    [toggleLoginModal({ isVisible: true, number: '', countryCode: '' })],
    true,
    '',
    '+91',
  ],
  ['shows the number that it was opened with', [opened], true, '+4412345', '+44'],
  ['keeps its number when it is closed', [opened, toggleLoginModal(false)], false, '+4412345', '+44'],
  [
    'keeps its previous number if it is opened again without one',
    [opened, toggleLoginModal({ isVisible: true })],
    true,
    '+4412345',
    '+44',
  ],
])('the login form %s', (_, actions, isShowLoginModal, loginNumber, loginCountryCode) => {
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
