import { systemAlert } from '@/platform/systemAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { store } from '@/store/store';
import { showAppAlert } from './showAppAlert';

const setLabels = (labels: { [key: string]: string }) =>
  store.dispatch(actionDispatcher('FETCH_LANGUAGE_LABELS_COMPLETE', labels));

test.each([
  [{}, { message: 'Hm' }, 'Alert', ['OK']],
  [{ ok: '' }, { title: '' }, 'Alert', ['OK']],
  [{ ok: 'Sure', cancel: 'No' }, { title: 'Hm', noOfButtons: 2 }, 'Hm', ['No', 'Sure']],
  [{}, { noOfButtons: 2, positiveButtonTitle: 'Go', negativeButtonTitle: '' }, 'Alert', ['Cancel', 'Go']],
  [{}, { noOfButtons: 3, positiveButtonTitle: 'Go' }, 'Alert', ['OK']],
])('with the labels %j, the alert %j has the title %j and the buttons %j', (labels, alert, title, buttons) => {
  const show = jest.spyOn(systemAlert, 'show').mockImplementation();
  const pressed: string[] = [];
  setLabels(labels);

  showAppAlert({ ...alert, onPressOk: () => pressed.push('ok'), onPressCancel: () => pressed.push('cancel') });

  const content = show.mock.lastCall?.[0];
  expect(content?.title).toBe(title);
  expect(content?.buttons.map(({ text }) => text)).toEqual(buttons);
  content?.buttons.forEach(({ onPress }) => onPress?.());
  expect(pressed).toEqual(buttons.length === 2 ? ['cancel', 'ok'] : ['ok']);
});
