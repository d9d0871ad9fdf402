import { phone, type PhoneNotice } from './browserPhone.web';
import { element } from './element.web';
import { fallbackFonts } from './fallbackFonts.web';

const cards = new Map<PhoneNotice, HTMLElement>();

const remove = (notice: PhoneNotice) => {
  phone.notices = phone.notices.filter((known) => known !== notice);
  cards.get(notice)?.remove();
  cards.delete(notice);
};

/** Shows a notification at the top of the screen, as phones do, until it is tapped or cleared. */
export const showNoticeCard = (notice: PhoneNotice, onTap: () => void) => {
  const card = element('button', {
    alignItems: 'center',
    background: '#fffffff2',
    border: 'none',
    borderLeft: `5px solid ${notice.color ?? '#888'}`,
    borderRadius: '16px',
    boxShadow: '0 6px 24px #0003',
    boxSizing: 'border-box',
    color: '#1c1b1f',
    cursor: 'pointer',
    display: 'flex',
    font: `14px/1.35 ${fallbackFonts}`,
    gap: '12px',
    left: '12px',
    padding: '12px 14px',
    position: 'fixed',
    right: '12px',
    textAlign: 'start',
    top: '12px',
    zIndex: '1000',
  });
  if (notice.icon) {
    const picture = element('img', { borderRadius: '10px', height: '40px', objectFit: 'cover', width: '40px' });
    picture.src = notice.icon;
    picture.alt = '';
    card.append(picture);
  }
  const texts = element('span', {});
  texts.append(
    element('strong', { display: 'block' }, notice.title),
    element('span', { display: 'block' }, notice.body),
  );
  card.append(texts);
  card.addEventListener('click', () => {
    remove(notice);
    onTap();
  });
  phone.notices = [...phone.notices, notice];
  cards.set(notice, card);
  document.body.append(card);
};

export const clearNoticeCards = () => phone.notices.forEach(remove);
