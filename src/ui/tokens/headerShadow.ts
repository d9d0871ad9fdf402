/** Of what stands still above a page. It falls only downwards: with more blur than offset it would rise, too. */
export const headerShadow = (strength = 0.08) => {
  'worklet';
  // In full, or a phone may read 1e-7, which is no strength.
  return `0 4px 4px rgba(0, 0, 0, ${strength.toFixed(3)})`;
};
