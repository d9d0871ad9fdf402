import type { Page } from '@playwright/test';

/** Runs in the page, so it can use nothing of this file. */
const scrollToEnd = () => {
  for (const element of document.querySelectorAll('*'))
    if (['auto', 'scroll'].includes(getComputedStyle(element).overflowY)) element.scrollTop = element.scrollHeight;
};

/** Likewise. */
const findCovered = () => {
  const probe = document.createElement('div');
  probe.style.padding = 'env(safe-area-inset-top) 0 env(safe-area-inset-bottom)';
  document.body.append(probe);
  const { paddingTop, paddingBottom } = getComputedStyle(probe);
  const [top, bottom] = [parseFloat(paddingTop), window.innerHeight - parseFloat(paddingBottom)];
  probe.remove();

  /** What the lists and sheets around it leave to be seen. */
  const seenPart = (element: Element) => {
    const seen = { from: 0, to: window.innerHeight };
    for (let part: Element | null = element; part; part = part.parentElement) {
      if (part !== element && getComputedStyle(part).overflowY === 'visible') continue;
      const box = part.getBoundingClientRect();
      if (box.right <= 0 || box.left >= window.innerWidth) return { from: 0, to: 0 };
      seen.from = Math.max(seen.from, box.top);
      seen.to = Math.min(seen.to, box.bottom);
    }
    return seen;
  };
  const roles = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'slider', 'combobox'];
  return [...document.querySelectorAll(['input', 'textarea', ...roles.map((role) => `[role=${role}]`)].join())]
    .filter((element) => element.checkVisibility({ opacityProperty: true }) && !element.closest('[inert]'))
    .filter((element) => {
      const { from, to } = seenPart(element);
      // Whoever loses no more than that can be pressed as well: a camera that fills the screen, for one.
      const slack = element.getBoundingClientRect().height / 10;
      return to > from && (from < top - slack || to > bottom + slack);
    })
    .map((element) => element.getAttribute('aria-label') ?? (element.textContent || element.outerHTML));
};

/** What can be pressed at the end of a page, but for the phone's own bars that lie over it: one name each. */
export const findUnderBars = async (page: Page): Promise<string[]> => {
  try {
    await page.evaluate(scrollToEnd);
    // Lists draw their last rows first.
    await page.waitForTimeout(200);
    return await page.evaluate(findCovered);
  } catch (error) {
    // After some minutes elsewhere the app takes a new version, and starts anew just now.
    if (!String(error).includes('context was destroyed')) throw error;
    await page.waitForLoadState();
    return findUnderBars(page);
  }
};
