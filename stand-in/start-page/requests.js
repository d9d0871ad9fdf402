import { element } from './element.js';
import { callWorld } from './world.js';

const rowOf = ({ time, method, path, key, status, query, body, refusal }) => {
  const row = element('li', '', refusal || status >= 400 ? 'wrong' : '');
  const details = document.createElement('details');
  const summary = document.createElement('summary');
  const name = element('span', key ?? path);
  name.title = path;
  summary.append(
    element('small', new Date(time).toLocaleTimeString('en-GB')),
    element('span', method),
    name,
    element('span', status ?? '…'),
  );
  const facts = { path, query, body, refusal };
  details.append(summary, element('pre', JSON.stringify(facts, null, 2)));
  row.append(details);
  return row;
};

const crashOf = ({ message, tag }) => {
  const row = element('li', '', 'wrong');
  const summary = document.createElement('summary');
  summary.append(element('small', 'crash'), element('span', 'report'), element('span', `${tag ?? ''} ${message}`));
  row.append(summary);
  return row;
};

/** Updates the list of requests and crash reports every second. Calls `onReport` with everything the server reports. */
export const watchRequests = (list, count, problems, onReport) => {
  let lastNumber = 0;
  let shownCrashes = 0;
  problems.onchange = () => list.parentElement.classList.toggle('only-problems', problems.checked);

  const update = async () => {
    const report = await callWorld(`?since=${lastNumber}`);
    onReport(report);
    // If a recent request isn't answered yet, load it and all later ones again next time.
    const firstOpen = report.requests.findIndex(
      (request) => request.status === null && Date.now() - request.time < 10_000,
    );
    const answered = firstOpen === -1 ? report.requests : report.requests.slice(0, firstOpen);
    for (const request of answered) list.prepend(rowOf(request));
    for (const crash of report.crashes.slice(shownCrashes)) list.prepend(crashOf(crash));
    lastNumber = answered.at(-1)?.number ?? lastNumber;
    shownCrashes = report.crashes.length;
    const wrong = report.refused.length > 0 ? `, ${report.refused.length} wrong` : '';
    count.value = lastNumber > 0 ? `${lastNumber} requests${wrong}` : '';
    while (list.children.length > 200) list.lastChild.remove();
  };
  const watch = () =>
    update()
      .catch(() => undefined)
      .finally(() => setTimeout(watch, 1000));
  watch();
};
