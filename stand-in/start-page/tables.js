import { ask, changeWorld } from './world.js';

const element = (name, text, className = '') =>
  Object.assign(document.createElement(name), { textContent: text, className });

const row = (title, state, actions) => {
  const item = element('li', '');
  const line = element('div', '', 'line');
  line.append(element('strong', title), element('span', state));
  const buttons = element('div', '', 'row');
  for (const [name, onclick] of actions)
    buttons.append(Object.assign(element('button', name), { type: 'button', onclick }));
  item.append(line, buttons);
  return item;
};

const friends = ['Kabir', 'Zoya', 'Arjun', 'Tara'];

const tableRow = ({ code, name, isOpen, isShared }, scan) =>
  row(name, isOpen ? 'Taken' : 'Free', [
    ['Scan its code', () => scan(code)],
    ...(isShared
      ? [
          [
            'Friend orders',
            () =>
              ask('/orders', {
                mode: 'fine_dine',
                tableCode: code,
                friend: friends[Math.floor(Math.random() * friends.length)],
              }),
          ],
        ]
      : []),
    ...(isOpen ? [['Clear', () => ask(`/tables/${code}/clear`, {})]] : []),
  ]);

const answer = (status) => changeWorld({ guest: { booking: { status } } });
const bookingStates = { pending: 'Wants an answer', approved: 'Approved', rejected: 'Turned down' };

const bookingRow = ({ number_of_persons, date, time, status }) =>
  row(`Table for ${number_of_persons}, ${date} at ${time}`, bookingStates[status], [
    ['Approve', () => answer('approved')],
    ['Turn down', () => answer('rejected')],
  ]);

let shown;

/** The tables with what a guest's camera may read there, and above them the table that the guest has asked for. */
export const showTables = (list, { tables, booking }, scan) => {
  const next = JSON.stringify({ tables, booking });
  if (next === shown) return;
  shown = next;
  list.replaceChildren(...(booking ? [bookingRow(booking)] : []), ...tables.map((table) => tableRow(table, scan)));
};
