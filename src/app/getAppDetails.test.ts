import { isOlder } from './getAppDetails';

test.each([
  ['2.3.9', '2.3.10', false],
  ['2.3.9', '2.4.0', true],
  ['2.10', '2.9', false],
  ['3.1', '3.1.5', false],
  ['3', '3.1', true],
  ['3.0', '2.9', false],
])('version %s is outdated if the store has %s: %s', (installed, listed, expected) => {
  expect(isOlder(installed, listed, 2)).toBe(expected);
});
