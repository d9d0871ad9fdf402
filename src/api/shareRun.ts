/**
 * If `join` is called while an earlier call is still running, both return the same result. This way, the server or the
 * guest is only asked once.
 */
export const shareRun = <Result>() => {
  let running: Promise<Result> | undefined;
  return {
    isRunning: () => running !== undefined,
    join: (start: () => Promise<Result>) =>
      (running ??= start().finally(() => {
        running = undefined;
      })),
  };
};
