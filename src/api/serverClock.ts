/** How far the server's clock is ahead of the phone's, which may be wrong by hours, in milliseconds. */
let ahead = 0;

/** Takes the `Date` that comes with every reply. */
export const noteServerTime = (date: unknown) => {
  const time = Date.parse(String(date));
  if (Number.isFinite(time)) ahead = time - Date.now();
};

/** What the server's clock said at a time of the phone's. */
export const toServerTime = (time: number) => time + ahead;
