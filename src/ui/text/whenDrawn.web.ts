/** Calls `measure` once the text has a size, which it lacks on a covered screen, and again after a font has loaded. */
export const whenDrawn = (text: HTMLElement, measure: () => void) => {
  const observer = new ResizeObserver(() => {
    if (text.clientWidth === 0) return;
    observer.disconnect();
    measure();
  });
  const measureOrWait = () => {
    observer.disconnect();
    if (text.clientWidth > 0) measure();
    else observer.observe(text);
  };
  measureOrWait();
  document.fonts?.addEventListener('loadingdone', measureOrWait);
  return () => {
    observer.disconnect();
    document.fonts?.removeEventListener('loadingdone', measureOrWait);
  };
};
