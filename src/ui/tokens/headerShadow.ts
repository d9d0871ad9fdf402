/** The shadow below a fixed header. With more blur than offset, it would also appear above the header. */
export const headerShadow = (strength = 0.08) => {
  'worklet';
  // Without `toFixed`, a tiny number would turn into "1e-7", which phones can't read.
  return `0 4px 4px rgba(0, 0, 0, ${strength.toFixed(3)})`;
};
