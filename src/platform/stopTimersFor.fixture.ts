/**
 * Simulates the time in another app, in milliseconds. Timers that were due in the meantime run afterwards. Needs Jest's
 * fake timers.
 */
export const stopTimersFor = (time: number) =>
  (setTimeout as unknown as { clock: { jump: (time: number) => void } }).clock.jump(time);
