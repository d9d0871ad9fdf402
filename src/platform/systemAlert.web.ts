import { element } from './element.web';
import { fallbackFonts } from './fallbackFonts.web';
import { system } from './system';
import type { AlertButton, AlertContent, SystemAlert } from './systemAlert.types';

const looks = {
  android: {
    background: '#f3edf7',
    cornerRadius: '28px',
    textAlign: 'start',
    buttonColor: '#6750a4',
    buttonCornerRadius: '24px',
    buttonPosition: 'flex-end',
    lineAboveButtons: 'none',
    marginAroundButtons: '0 12px 12px',
  },
  ios: {
    background: '#f9f9f9',
    cornerRadius: '14px',
    textAlign: 'center',
    buttonColor: '#007aff',
    buttonCornerRadius: '14px',
    buttonPosition: 'stretch',
    lineAboveButtons: '0.5px solid #c6c6c8',
    marginAroundButtons: '0',
  },
}[system];

const waiting: AlertContent[] = [];
let isShowing = false;

const showNext = () => {
  const content = waiting.shift();
  isShowing = content !== undefined;
  if (content) showDialog(content);
};

const createButton = ({ text, style, onPress }: AlertButton, close: () => void) => {
  const look = {
    background: 'none',
    border: 'none',
    borderRadius: looks.buttonCornerRadius,
    color: looks.buttonColor,
    cursor: 'pointer',
    flex: system === 'ios' ? '1' : '0 1 auto',
    font: `${style === 'cancel' ? 400 : 600} 16px ${fallbackFonts}`,
    minHeight: '48px',
    padding: '0 20px',
  };
  const button = element('button', look, text);
  button.addEventListener('click', () => {
    close();
    onPress?.();
  });
  return button;
};

const showDialog = ({ title, message, buttons }: AlertContent) => {
  const { textAlign } = looks;
  const heading = element('h2', { font: `600 17px/1.3 ${fallbackFonts}`, margin: '0', textAlign }, title);
  const look = { font: `14px/1.4 ${fallbackFonts}`, margin: '8px 0 0', textAlign, whiteSpace: 'pre-line' };
  const text = element('p', look, message);
  heading.id = 'alert-title';
  text.id = 'alert-message';

  const dialog = element('dialog', {
    border: 'none',
    borderRadius: looks.cornerRadius,
    background: looks.background,
    boxShadow: '0 8px 30px #0004',
    boxSizing: 'border-box',
    color: '#1c1b1f',
    padding: '0',
    width: 'min(300px, calc(100% - 48px))',
  });
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', heading.id);
  dialog.setAttribute('aria-describedby', text.id);
  // Escape is the phone's back button, which doesn't close alerts.
  dialog.addEventListener('keydown', (event) => event.key === 'Escape' && event.preventDefault());

  const body = element('div', { padding: '22px 22px 18px' });
  body.append(heading, text);
  const row = element('div', {
    display: 'flex',
    justifyContent: looks.buttonPosition,
    borderTop: looks.lineAboveButtons,
    margin: looks.marginAroundButtons,
  });
  const close = () => {
    dialog.remove();
    showNext();
  };
  row.append(...buttons.map((button) => createButton(button, close)));
  dialog.append(body, row);
  document.body.append(dialog);
  dialog.showModal();
};

/** Draws a dialog that looks like the phone's, because the browser's own `alert` would block the page. */
export const systemAlert: SystemAlert = {
  show(content) {
    waiting.push(content);
    if (!isShowing) showNext();
  },
};
