/**
 * For overlapping requests where the newest response counts. Each request starts a run and claims it before storing its
 * response. An older response never overwrites a newer one, but still counts if the newer request fails.
 */
export const orderedRuns = () => {
  let last = 0;
  let lastWritten = 0;
  return () => {
    const run = ++last;
    const isOvertaken = () => run < lastWritten;
    /** Call this last, right before storing the response, because older runs can't store theirs afterwards. */
    const claim = () => {
      if (isOvertaken()) return false;
      lastWritten = run;
      return true;
    };
    return { isOvertaken, claim };
  };
};
