import { phone } from './browserPhone.web';
import { element } from './element.web';

/** While another app is in front, this one is in the background. Nothing of that is kept over a restart. */
const setInFront = (isInFront: boolean, usual: typeof phone.appState) => {
  phone.appState = isInFront ? usual : 'background';
  phone.send('change', { appState: phone.appState });
};

/** Lays a UPI app over the whole phone: the stand-in has one. It closes when the guest has paid, declined or gone back. */
export const openUpiApp = (link: string) => {
  const usual = phone.appState;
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
    setInFront(true, usual);
  };
  window.addEventListener('message', listener);
  document.body.append(app);
  setInFront(false, usual);
};
