/**
 * For overlapping requests. Only the response to the newest one is used:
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
  /** Makes all runs outdated, so that none of them stores its response. */
  start.stop = () => {
    newest += 1;
  };
  return start;
};
