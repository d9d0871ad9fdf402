import type { Page } from '@playwright/test';

/** Runs in the page, so it can't use anything from this file. */
const scrollToEnd = () => {
  for (const element of document.querySelectorAll('*'))
    if (['auto', 'scroll'].includes(getComputedStyle(element).overflowY)) element.scrollTop = element.scrollHeight;
};

/** Runs in the page, so it can't use anything from this file. */
const findCovered = () => {
  const probe = document.createElement('div');
  probe.style.padding = 'env(safe-area-inset-top) 0 env(safe-area-inset-bottom)';
  document.body.append(probe);
  const { paddingTop, paddingBottom } = getComputedStyle(probe);
  const [top, bottom] = [parseFloat(paddingTop), window.innerHeight - parseFloat(paddingBottom)];
  probe.remove();

  /** The part of an element that the lists and sheets around it don't cut off. */
  const visiblePart = (element: Element) => {
    const visible = { from: 0, to: window.innerHeight };
    for (let ancestor: Element | null = element; ancestor; ancestor = ancestor.parentElement) {
      if (ancestor !== element && getComputedStyle(ancestor).overflowY === 'visible') continue;
      const box = ancestor.getBoundingClientRect();
      if (box.right <= 0 || box.left >= window.innerWidth) return { from: 0, to: 0 };
      visible.from = Math.max(visible.from, box.top);
      visible.to = Math.min(visible.to, box.bottom);
    }
    return visible;
  };
  const isCovered = (control: Element) => {
    const { from, to } = visiblePart(control);
    // Allow a small overlap, because a large control, such as the full-screen camera, can still be pressed.
    const allowedOverlap = control.getBoundingClientRect().height / 10;
    return to > from && (from < top - allowedOverlap || to > bottom + allowedOverlap);
  };

  const roles = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'slider', 'combobox'];
  const controls = ['input', 'textarea', ...roles.map((role) => `[role=${role}]`)].join();
  return [...document.querySelectorAll(controls)]
    .filter((control) => control.checkVisibility({ opacityProperty: true }) && !control.closest('[inert]'))
    .filter(isCovered)
    .map((control) => control.getAttribute('aria-label') ?? (control.textContent || control.outerHTML));
};

/** Scrolls to the end of the page and returns the names of the controls that the phone's own bars cover. */
export const findUnderBars = async (page: Page, attempts = 10): Promise<string[]> => {
  try {
    await page.evaluate(scrollToEnd);
    // Give lists time to draw their last rows.
    await page.waitForTimeout(200);
    const covered = await page.evaluate(findCovered);
    // The page may still be moving on a busy machine.
    return covered.length > 0 && attempts > 1 ? await findUnderBars(page, attempts - 1) : covered;
  } catch (error) {
    // The page was reloaded, because the app restarts by itself after an update or a long absence.
    if (!String(error).includes('context was destroyed')) throw error;
    await page.waitForLoadState();
    return findUnderBars(page);
  }
};
