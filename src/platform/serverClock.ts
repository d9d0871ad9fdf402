/** How far the server's clock is ahead of the phone's, in milliseconds. */
let ahead = 0;

/** So much the clocks of the platform's parts, and of a phone that is set right, may differ, in milliseconds. */
export const clockTolerance = 10 * 60_000;

/** The time by the server's clock. The phone's may be wrong by hours, or be set while a payment is open. */
export const serverNow = () => Date.now() + ahead;

/** The latest that a reply has told. */
let latest = 0;

/** Takes the `Date` that comes with every reply. One from the phone's own cache still has that of its first day. */
export const noteServerTime = (date: unknown) => {
  const time = Date.parse(String(date));
  if (!(time >= latest)) return;
  latest = time;
  if (Math.abs(time - serverNow()) > clockTolerance) ahead = time - Date.now();
};
