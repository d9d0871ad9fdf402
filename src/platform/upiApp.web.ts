import { phone } from './browserPhone.web';
import { element } from './element.web';

/** Doesn't use `phone.set`, because that would keep the app in the background after a reload. */
const setAppState = (appState: typeof phone.appState) => {
  phone.appState = appState;
  phone.send('change', { appState });
};

/** Covers the screen with the stand-in's UPI app, until the guest has paid, declined or gone back. */
export const openUpiApp = (link: string) => {
  const stateBefore = phone.appState;
  const app = element('iframe', {
    position: 'fixed',
    inset: '0',
    width: '100%',
    height: '100%',
    border: 'none',
    background: '#fff',
    zIndex: '1000',
  });
  app.title = 'UPI app';
  app.src = `/gateway/upi-app?link=${encodeURIComponent(link)}`;
  const listener = ({ source, data }: MessageEvent<unknown>) => {
    if (source !== app.contentWindow || data !== 'upi-app-left') return;
    window.removeEventListener('message', listener);
    app.remove();
    setAppState(stateBefore);
  };
  window.addEventListener('message', listener);
  document.body.append(app);
  setAppState('background');
};
