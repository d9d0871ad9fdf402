import { rowWith } from './element.js';
import { callWorld, changeWorld } from './world.js';

const friends = ['Kabir', 'Zoya', 'Arjun', 'Tara'];

const friendOrders = (tableCode) => {
  const friend = friends[Math.floor(Math.random() * friends.length)];
  return callWorld('/orders', { mode: 'fine_dine', tableCode, friend });
};

const tableRow = ({ code, name, isOpen, isShared }, scan) => {
  const actions = [['Scan', () => scan(code)]];
  if (isShared) actions.push(['Friend orders', () => friendOrders(code)]);
  if (isOpen) actions.push(['Clear', () => callWorld(`/tables/${code}/clear`, {})]);
  return rowWith({ title: name, state: isOpen ? 'Taken' : 'Free', actions });
};

const answer = (status) => changeWorld({ guest: { booking: { status } } });
const bookingStates = { pending: 'Waiting for an answer', approved: 'Approved', rejected: 'Turned down' };

const bookingRow = ({ number_of_persons, date, time, status }) =>
  rowWith({
    title: `Table for ${number_of_persons}, ${date} at ${time}`,
    state: bookingStates[status],
    actions: [
      ['Approve', () => answer('approved')],
      ['Turn down', () => answer('rejected')],
    ],
  });

let shown;

/** Lists the guest's booking and all tables. `scan` is called with the code of the table that the guest scans. */
export const showTables = (list, { tables, booking }, scan) => {
  const next = JSON.stringify({ tables, booking });
  if (next === shown) return;
  shown = next;
  list.replaceChildren(...(booking ? [bookingRow(booking)] : []), ...tables.map((table) => tableRow(table, scan)));
};
