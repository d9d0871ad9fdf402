import { startPhone } from './browserPhone.web';

beforeEach(() => localStorage.clear());

test('what is given before the start goes before the usual, and what changed since before both', () => {
  const first = startPhone({ system: 'ios', notificationPermission: 'notDetermined' });
  expect(first).toMatchObject({ system: 'ios', notificationPermission: 'notDetermined', region: 'IN' });

  first.set({ notificationPermission: 'authorized' });
  const afterReload = startPhone({ system: 'ios', notificationPermission: 'notDetermined' });
  expect(afterReload).toMatchObject({ system: 'ios', notificationPermission: 'authorized' });
});

test('a link opens the app once, not again when the app restarts itself', () => {
  const given = { launchUrl: 'grubvella://home' };
  expect(startPhone(given).launchUrl).toBe('grubvella://home');

  sessionStorage.setItem('phone-restart', 'yes');
  expect(startPhone(given).launchUrl).toBeNull();
  expect(startPhone(given).launchUrl).toBe('grubvella://home');
});
