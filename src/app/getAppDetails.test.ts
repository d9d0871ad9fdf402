import { isOlder } from './getAppDetails';

test.each([
  ['2.3.9', '2.3.10', 'up to date'],
  ['2.3.9', '2.4.0', 'outdated'],
  ['2.10', '2.9', 'up to date'],
  ['3.1', '3.1.5', 'up to date'],
  ['3', '3.1', 'outdated'],
  ['3.0', '2.9', 'up to date'],
])('with version %s installed and %s in the store, the app is %s', (installed, listed, state) => {
  expect(isOlder(installed, listed, 2) ? 'outdated' : 'up to date').toBe(state);
});
