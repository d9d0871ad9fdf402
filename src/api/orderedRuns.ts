/**
 * For overlapping requests. A response is used unless a newer request has already succeeded:
 *
 *     const { claim } = startRun();
 *     const reply = await query();
 *     if (reply.success && claim()) store(reply);
 */
export const orderedRuns = () => {
  let newest = 0;
  let newestClaimed = 0;
  return () => {
    const run = ++newest;
    /** True once a newer run has been claimed. */
    const isOvertaken = () => run < newestClaimed;
    /** Returns false if the run is overtaken. Call this last, because older runs can't store anything afterwards. */
    const claim = () => {
      if (isOvertaken()) return false;
      newestClaimed = run;
      return true;
    };
    return { isOvertaken, claim };
  };
};
