/**
 * Phones report the lines of a text: some all of them, others only those that they show, the rest of the text standing
 * in the last one. Either way a third line that is as long as the ones before hides something.
 */
export const isTextCut = (lines: { text: string }[]) => {
  const [first, second, ...others] = lines.map(({ text }) => text);
  const usual = Math.max(first?.length ?? 0, second?.length ?? 0);
  return others.some((line) => line.length >= usual || line.includes('\n'));
};
