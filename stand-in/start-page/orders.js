import { element, rowWith } from './element.js';
import { ask } from './world.js';

const rowOf = ({ id, title, dishes, state, actions }) =>
  rowWith({
    title,
    state,
    hint: dishes,
    actions: actions.map(({ event, name }) => [name, () => ask(`/orders/${id}`, { event })]),
  });

let shown;

/** The orders that the kitchen is busy with. Redrawn when something has changed: a button must not vanish under a click. */
export const showOrders = (list, { orders }) => {
  const next = JSON.stringify(orders);
  if (next === shown) return;
  shown = next;
  const rows = orders.map(rowOf);
  list.replaceChildren(...(rows.length > 0 ? rows : [element('li', 'What the guest orders turns up here.', 'hint')]));
};
