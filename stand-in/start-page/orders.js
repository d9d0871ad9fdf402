import { ask } from './world.js';

const element = (name, text, className = '') =>
  Object.assign(document.createElement(name), { textContent: text, className });

const rowOf = ({ id, title, dishes, state, actions }) => {
  const row = element('li', '');
  const line = element('div', '', 'line');
  line.append(element('strong', title), element('span', state));
  const buttons = element('div', '', 'row');
  for (const { event, name } of actions) {
    const button = element('button', name);
    button.type = 'button';
    button.onclick = () => ask(`/orders/${id}`, { event });
    buttons.append(button);
  }
  row.append(line, element('p', dishes, 'hint'), buttons);
  return row;
};

let shown;

/** The orders that the kitchen is busy with. Redrawn when something has changed: a button must not vanish under a click. */
export const showOrders = (list, { orders }) => {
  const next = JSON.stringify(orders);
  if (next === shown) return;
  shown = next;
  const rows = orders.map(rowOf);
  list.replaceChildren(...(rows.length > 0 ? rows : [element('li', 'What the guest orders turns up here.', 'hint')]));
};
