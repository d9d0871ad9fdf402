export const element = (name, text, className = '') =>
  Object.assign(document.createElement(name), { textContent: text, className });

/** Creates a list item. `actions` contains the name and the click handler of each button. */
export const rowWith = ({ title, state, hint, actions }) => {
  const row = element('li', '');
  const line = element('div', '', 'line');
  line.append(element('strong', title), element('span', state));
  const buttons = element('div', '', 'row');
  for (const [name, onclick] of actions)
    buttons.append(Object.assign(element('button', name), { type: 'button', onclick }));
  row.append(line, ...(hint ? [element('p', hint, 'hint')] : []), buttons);
  return row;
};
