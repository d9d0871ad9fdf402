/** Heights of the phone's own bars at the top and bottom of the screen, in pixels. */
const bars = {
  android: { top: 24, bottom: 48 },
  island: { top: 59, bottom: 34 },
  plain: { top: 20, bottom: 0 },
};
const barsOf = (system, height) => {
  if (system === 'android') return 'android';
  return height < 812 ? 'plain' : 'island';
};

/** Shows the phone's bars over the app, and pads the app to match, because desktop browsers have no safe area. */
export const showBars = (phone, app, system, height) => {
  const name = barsOf(system, height);
  const { top, bottom } = bars[name];
  phone.dataset.bars = name;
  phone.style.setProperty('--top', `${top}px`);
  phone.style.setProperty('--bottom', `${bottom}px`);

  const sheet = app.getElementById('bars') ?? Object.assign(app.createElement('style'), { id: 'bars' });
  sheet.textContent = `[style*='safe-area-inset'] { padding: ${top}px 0 ${bottom}px !important }`;
  app.head.append(sheet);
};
