/**
 * For overlapping requests. A response is used unless a newer request has already succeeded:
 *
 *     const startRun = orderedRuns();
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
    /** True if the response to a newer request has already been used. */
    const isOvertaken = () => run < newestClaimed;
    /**
     * Returns true if the response may be used. Only call this right before using it, because responses to older
     * requests are rejected afterwards.
     */
    const claim = () => {
      if (isOvertaken()) return false;
      newestClaimed = run;
      return true;
    };
    return { isOvertaken, claim };
  };
};
