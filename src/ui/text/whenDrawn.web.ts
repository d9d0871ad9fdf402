/** Calls `measure` once the text has a size, which it lacks on a covered screen, and again after a font has loaded. */
export const whenDrawn = (text: HTMLElement, measure: () => void) => {
  const observer = new ResizeObserver(() => {
    if (text.clientWidth > 0) check();
  });
  const check = () => {
    observer.disconnect();
    if (text.clientWidth > 0) measure();
    else observer.observe(text);
  };
  check();
  document.fonts?.addEventListener('loadingdone', check);
  return () => {
    observer.disconnect();
    document.fonts?.removeEventListener('loadingdone', check);
  };
};
