import { noteServerTime, serverNow } from './serverClock';

const hour = 60 * 60_000;

test('a reply from the phone’s own cache, which has an old date, sets no clock back', () => {
  const time = Date.now() + 25 * hour;
  noteServerTime(new Date(time));
  noteServerTime(new Date(time - 30 * hour));
  noteServerTime(undefined);
  expect(Math.abs(serverNow() - time)).toBeLessThan(hour);
});
