/**
 * Requests for the same thing may overlap. Each takes a run, and writes unless a newer one has written: so an old answer
 * never takes back a newer one, and a request that fails does not stop those before it.
 */
export const orderedRuns = () => {
  let last = 0;
  let lastWritten = 0;
  return () => {
    const run = ++last;
    const isOvertaken = () => run < lastWritten;
    /** To be asked right before writing, after every other reason not to. */
    const claim = () => {
      if (isOvertaken()) return false;
      lastWritten = run;
      return true;
    };
    return { isOvertaken, claim };
  };
};
