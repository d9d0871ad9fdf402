/**
 * For overlapping requests where only the newest one counts. Each request starts a run. Before storing its response, it
 * checks that no newer run has started.
 */
export const newestRun = () => {
  let last = 0;
  const start = () => {
    const run = ++last;
    return () => run === last;
  };
  /** Makes all runs outdated, so that none of them stores its response. */
  start.stop = () => {
    last += 1;
  };
  return start;
};
