/**
 * True if text doesn't fit into three lines. Some phones report all of its lines, others only three, with the hidden
 * text added to the third. Either way, text that is cut off usually has a line after the second that is at least as
 * long as each of the first two.
 */
export const isTextCut = (lines: { text: string }[]) => {
  const [first = '', second = '', ...laterLines] = lines.map(({ text }) => text);
  const fullLineLength = Math.max(first.length, second.length);
  return laterLines.some((line) => line.length >= fullLineLength || line.includes('\n'));
};
