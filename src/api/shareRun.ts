/** Whoever asks for the same thing while it is under way joins in: the server, or the guest, is asked once. */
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
