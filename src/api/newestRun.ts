/**
 * For overlapping requests. Only the response to the newest one is used:
 *
 *     const startRun = newestRun();
 *
 *     const isNewest = startRun();
 *     const reply = await query();
 *     if (isNewest()) store(reply);
 */
export const newestRun = () => {
  let newest = 0;
  const start = () => {
    const run = ++newest;
    return () => run === newest;
  };
  /** Makes all earlier requests outdated, so that their responses aren't used. */
  start.stop = () => {
    newest += 1;
  };
  return start;
};
