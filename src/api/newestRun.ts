/** Requests for the same thing may overlap. Each takes a run, and writes only while no newer one has begun. */
export const newestRun = () => {
  let last = 0;
  const start = () => {
    const run = ++last;
    return () => run === last;
  };
  /** Whatever is under way writes nothing any more. */
  start.stop = () => {
    last += 1;
  };
  return start;
};
