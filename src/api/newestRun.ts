/**
 * Requests for the same thing may overlap. Each takes a run, and writes only while no newer one has begun. One that is
 * begun for nothing stops them all.
 */
export const newestRun = () => {
  let last = 0;
  return () => {
    const run = ++last;
    return () => run === last;
  };
};
