import { Alert, type AlertButton } from 'react-native';
import { phone } from './browserPhone.web';
import type { System } from './system.types';

jest.mock('./system', () => ({ system: 'android' }));
const { systemAlert } = jest.requireActual<typeof import('./systemAlert')>('./systemAlert.ts');

/** The alerts on the screen. The last one is on top. */
let onScreen: { title?: string | null; buttons?: AlertButton[] }[] = [];

/** On Android, a new alert replaces the current one. */
const showLikePhone =
  (system: System): typeof Alert.alert =>
  (title, _, buttons) => {
    // Phones ignore such an alert, or show it late, as a duplicate.
    if (phone.appState === 'background') throw new Error('The guest is in another app.');
    if (system === 'android') onScreen = [];
    onScreen.push({ title, buttons });
  };

test.each<System>(['android', 'ios'])(
  'on %s, the guest sees every alert once, even if several are due while they are in another app',
  (system) => {
    jest.requireMock('./system').system = system;
    jest.spyOn(Alert, 'alert').mockImplementation(showLikePhone(system));
    const answered: string[] = [];
    const show = (title: string) =>
      systemAlert.show({ title, buttons: [{ text: 'OK', onPress: () => answered.push(title) }] });
    const visitOtherApp = (whileAway = () => {}) => {
      phone.set({ appState: 'background' });
      whileAway();
      phone.set({ appState: 'active' });
    };

    visitOtherApp(() => ['First', 'Second'].forEach(show));
    visitOtherApp();
    const seen: unknown[] = [];
    for (let alert = onScreen.pop(); alert; alert = onScreen.pop()) {
      seen.push(alert.title);
      alert.buttons?.[0]?.onPress?.();
    }
    expect(seen.sort()).toEqual(['First', 'Second']);
    expect(answered.sort()).toEqual(['First', 'Second']);
  },
);
