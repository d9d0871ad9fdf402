/** Measures a text once it has a size, which it lacks on a covered screen, and again when letters have come late. */
export const whenDrawn = (text: HTMLElement, measure: () => void) => {
  const uncovering = new ResizeObserver(() => {
    if (text.clientWidth > 0) look();
  });
  const look = () => {
    uncovering.disconnect();
    if (text.clientWidth > 0) measure();
    else uncovering.observe(text);
  };
  look();
  document.fonts?.addEventListener('loadingdone', look);
  return () => {
    uncovering.disconnect();
    document.fonts?.removeEventListener('loadingdone', look);
  };
};
