/** How far the server's clock is ahead of the phone's, in milliseconds. */
let ahead = 0;

/** Smaller differences between the phone's and the server's clocks are normal and ignored. In milliseconds. */
export const clockTolerance = 10 * 60_000;

/** The time on the server's clock. The phone's clock may be wrong by hours, or change during a payment. */
export const serverNow = () => Date.now() + ahead;

/** The latest server time from any response. */
let latest = 0;

/** `date` is a response's `Date` header. Ignores old dates, because they come from the phone's cache. */
export const applyServerTime = (date: unknown) => {
  const time = Date.parse(String(date));
  if (Number.isNaN(time) || time < latest) return;
  latest = time;
  if (Math.abs(time - serverNow()) > clockTolerance) ahead = time - Date.now();
};
