import { act, waitFor } from '@testing-library/react';
import { phone } from '@/platform/browserPhone.web';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { persistor, store } from '@/store/store';
import { onRootMount } from './onRootMount';

jest.mock('@/constants/buildSettings', () => ({
  ...jest.requireActual<object>('@/constants/buildSettings'),
  FB_DEEP_LINK_SCHEMA: 'dine://',
}));

test('a link that the guest taps while the app is starting opens after the first screen', async () => {
  await persistor.whenReady();
  const step = { appLaunchScreen: true, languageScreen: true, notificationScreen: true, locationScreen: true };
  store.dispatch(actionDispatcher('SET_INTRO_TRACKING_DATA', { ...step, registrationComplete: true }));
  const removeListeners = onRootMount();

  await act(async () => phone.send('url', 'dine://help-screen?'));
  openNavigator(['home', 'help-screen']);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('help-screen'));
  removeListeners();
});
