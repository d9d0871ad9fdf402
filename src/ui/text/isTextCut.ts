/**
 * True if a text doesn't fit into three lines. Some phones report all of its lines, others only three, with the hidden
 * text added to the third. Either way, a text that is cut off usually has a line after the second that is at least as
 * long as each of the first two.
 */
export const isTextCut = (lines: { text: string }[]) => {
  const [first, second, ...others] = lines.map(({ text }) => text);
  const usual = Math.max(first?.length ?? 0, second?.length ?? 0);
  return others.some((line) => line.length >= usual || line.includes('\n'));
};
