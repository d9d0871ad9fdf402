import { element } from './element.js';
import { callWorld } from './world.js';

const rupees = (amount) => `₹${amount.toLocaleString('en-IN')}`;

const rowOf = ({ purchase, owed, taken }) => {
  const row = element('li', '', 'line');
  const state = taken.length > 0 ? `${taken.map(rupees).join(' + ')} paid` : `${rupees(owed)} open`;
  row.append(element('strong', purchase[0].toUpperCase() + purchase.slice(1)), element('span', state));
  return row;
};

/** Lists payments, newest first. Skips this if there are no new requests, because only the app can change payments. */
export const showPayments = async (list, { requests }) => {
  if (requests.length === 0 && list.children.length > 0) return;
  const { lines, complaints } = await callWorld('/books');
  const rows = [...complaints.map((complaint) => element('li', complaint, 'wrong')), ...lines.map(rowOf).reverse()];
  list.replaceChildren(...(rows.length > 0 ? rows : [element('li', "The guest's payments appear here.", 'hint')]));
};
