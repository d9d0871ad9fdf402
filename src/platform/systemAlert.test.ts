import { Alert, type AlertButton } from 'react-native';
import { phone } from './browserPhone.web';

const { systemAlert } = jest.requireActual<typeof import('./systemAlert')>('./systemAlert.ts');

let onScreen: { title?: string | null; buttons?: AlertButton[] } | undefined;

/** Like Android, replaces the alert on the screen, and ignores alerts while the guest is in another app. */
const showLikeAndroid: typeof Alert.alert = (title, _, buttons) => {
  if (phone.appState !== 'background') onScreen = { title, buttons };
};
const pressOk = () => {
  const button = onScreen?.buttons?.[0];
  onScreen = undefined;
  button?.onPress?.();
};

test('the guest sees every alert, even if several are due while they are in another app', () => {
  jest.spyOn(Alert, 'alert').mockImplementation(showLikeAndroid);
  const answered: string[] = [];
  const show = (title: string) =>
    systemAlert.show({ title, buttons: [{ text: 'OK', onPress: () => answered.push(title) }] });

  phone.set({ appState: 'background' });
  show('First');
  show('Second');
  phone.set({ appState: 'active' });
  const titles = ['First', 'Second'];
  for (const title of titles) {
    expect(onScreen?.title).toBe(title);
    pressOk();
  }
  expect(onScreen).toBeUndefined();
  expect(answered).toEqual(titles);
});
