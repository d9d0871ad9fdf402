import { element, rowWith } from './element.js';
import { callWorld } from './world.js';

const rowOf = ({ id, title, dishes, state, actions }) =>
  rowWith({
    title,
    state,
    hint: dishes,
    actions: actions.map(({ event, name }) => [name, () => callWorld(`/orders/${id}`, { event })]),
  });

let shown;

/** Only redraws the list if an order has changed, so that buttons don't disappear during a click. */
export const showOrders = (list, { orders }) => {
  const next = JSON.stringify(orders);
  if (next === shown) return;
  shown = next;
  const rows = orders.map(rowOf);
  list.replaceChildren(...(rows.length > 0 ? rows : [element('li', "The guest's orders appear here.", 'hint')]));
};
