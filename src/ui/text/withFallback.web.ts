/** Letters that a font lacks, such as ₹, come from the system's plain font and not from the browser's serif one. */
export const withFallback = (fontFamily: string) => `${fontFamily}, system-ui, sans-serif`;
