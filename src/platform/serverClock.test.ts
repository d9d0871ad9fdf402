import { applyServerTime, serverNow } from './serverClock';

const hour = 60 * 60_000;

test('the old date of a cached response does not change the server time', () => {
  const time = Date.now() + 25 * hour;
  applyServerTime(new Date(time));
  applyServerTime(new Date(time - 30 * hour));
  applyServerTime(undefined);
  expect(Math.abs(serverNow() - time)).toBeLessThan(hour);
});
