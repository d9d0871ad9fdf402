import { startPhone } from './browserPhone.web';

beforeEach(() => localStorage.clear());

test('changes to the simulated phone survive a reload', () => {
  const first = startPhone({ system: 'ios', notificationPermission: 'notDetermined' });
  expect(first).toMatchObject({ system: 'ios', notificationPermission: 'notDetermined', region: 'IN' });

  first.set({ notificationPermission: 'authorized' });
  const afterReload = startPhone({ system: 'ios', notificationPermission: 'notDetermined' });
  expect(afterReload).toMatchObject({ system: 'ios', notificationPermission: 'authorized' });
});

test('the launch link is not opened again when the app restarts itself', () => {
  const given = { launchUrl: 'grubvella://home' };
  expect(startPhone(given).launchUrl).toBe('grubvella://home');

  sessionStorage.setItem('phone-restart', 'yes');
  expect(startPhone(given).launchUrl).toBeNull();
  expect(startPhone(given).launchUrl).toBe('grubvella://home');
});
