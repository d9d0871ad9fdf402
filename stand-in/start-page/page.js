import { showBars } from './bars.js';
import { showOrders } from './orders.js';
import { showOutlets } from './outlets.js';
import { showPayments } from './payments.js';
import { showTables } from './tables.js';
import { watchRequests } from './requests.js';
import { callWorld, changeWorld } from './world.js';

const byId = (id) => document.getElementById(id);
const frame = byId('app');
const phoneOptions = byId('phoneOptions');

/** The state of a new phone. Later changes are kept in the browser's storage. */
const usualPhone = {
  system: 'android',
  locationPermission: 'undetermined',
  position: JSON.parse(byId('position').options[0].value),
  isConnected: true,
  isInternetReachable: true,
};
const storedPhone = () => JSON.parse(localStorage.getItem('phone') ?? 'null');

/** Changes the phone's state. If the app isn't running, stores the change for its next launch. */
const setPhone = (changes) => {
  const running = frame.contentWindow?.phone;
  if (running?.set) running.set(changes);
  else localStorage.setItem('phone', JSON.stringify({ ...storedPhone(), ...changes }));
};

/** Closes the app before `prepare` changes the stored data, so that the app can't overwrite it. */
const startApp = (prepare = () => {}) => {
  frame.onload = () => {
    frame.onload = null;
    setPhone({ launchUrl: null });
    prepare();
    frame.src = '/app/';
  };
  frame.src = 'about:blank';
};

/** The height of two lines of text and the controls below the phone, including the space around them, in pixels. */
const controlsHeight = 152;
/** The phone's frame is 12 pixels thick at the top and at the bottom. */
const edgesHeight = 24;

/** Scales the phone down if the window isn't tall enough for it. */
const showSize = () => {
  const [width, height] = phoneOptions.elements.size.value.split('x').map(Number);
  const availableHeight = Math.max(480, window.innerHeight) - controlsHeight;
  const { style } = byId('phone');
  style.setProperty('--width', width);
  style.setProperty('--height', height);
  style.setProperty('--scale', Math.min(1, availableHeight / (height + edgesHeight)));
  showBars(byId('phone'), frame.contentDocument, storedPhone().system, height);
};

const showPhone = () => {
  const { system, locationPermission, position, isConnected } = storedPhone();
  phoneOptions.elements.system.value = system;
  byId('permission').value = locationPermission;
  byId('position').value = JSON.stringify(position);
  byId('connected').checked = isConnected;
};

/** Shows the latest one-time password, which guests would receive as a text message. */
const showMessage = ({ sentCode }) => {
  byId('message').textContent = sentCode
    ? `Message to ${sentCode.country_code} ${sentCode.mobile_number}: your code is ${sentCode.code}`
    : 'You can log in with any phone number. 9876543210 belongs to Meera, an existing guest.';
};

const startAsNewGuest = () =>
  startApp(() => {
    const { system } = storedPhone() ?? usualPhone;
    localStorage.clear();
    localStorage.setItem('phone', JSON.stringify({ ...usualPhone, system }));
    showPhone();
  });

phoneOptions.elements.size.onchange = showSize;
frame.addEventListener('load', showSize);
byId('back').onclick = () => frame.contentWindow.phone?.send('back');
setInterval(() => {
  byId('time').textContent = new Date().toTimeString().slice(0, 5);
}, 1000);
window.onresize = showSize;
phoneOptions.elements.system.onchange = ({ target }) => startApp(() => setPhone({ system: target.value }));
byId('restart').onclick = () => startApp();
byId('newGuest').onclick = startAsNewGuest;

byId('position').onchange = ({ target }) => setPhone({ position: JSON.parse(target.value) });
byId('permission').onchange = ({ target }) => setPhone({ locationPermission: target.value });
byId('connected').onchange = ({ target }) =>
  setPhone({ isConnected: target.checked, isInternetReachable: target.checked });

byId('link').onsubmit = (event) => {
  event.preventDefault();
  frame.contentWindow.phone?.send('url', event.target.elements.url.value);
};
byId('launch').onclick = () => startApp(() => setPhone({ launchUrl: byId('link').elements.url.value }));

byId('push').onsubmit = (event) => {
  event.preventDefault();
  const { title, body, link } = event.target.elements;
  const param = link.selectedOptions[0].dataset.param;
  callWorld('/push', {
    notification: { title: title.value, body: body.value },
    data: { icon: `${location.origin}/pictures/honey/flatbread.svg`, link: link.value || undefined, param },
  });
};

byId('languages').onchange = async ({ target }) => {
  const codes = target.value.split(',');
  const { languages } = await callWorld('/state', undefined, 'usual');
  await changeWorld({ languages: languages.filter(({ language }) => codes.includes(language)) });
};
byId('update').onchange = ({ target }) => {
  const update = target.value && {
    ...JSON.parse(target.value),
    label: `demo-${Date.now()}`,
    packageSize: 6_000_000,
    duration: 4000,
  };
  return changeWorld({ phone: { update: update || null } });
};
byId('confirmAfter').onchange = ({ target }) => changeWorld({ payments: { confirmAfter: JSON.parse(target.value) } });
byId('storeVersion').onchange = ({ target }) => changeWorld({ phone: { storeVersion: target.value } });

byId('startOver').onclick = async () => {
  await callWorld('', { name: 'everyday' });
  location.reload();
};

if (!storedPhone()) localStorage.setItem('phone', JSON.stringify(usualPhone));
// Create a second world that is never changed, to look up the usual opening hours and languages.
await callWorld('', { name: 'usual' });
showPhone();
showSize();
startApp();
await showOutlets(byId('outlets'));
watchRequests(byId('requests'), byId('count'), byId('problems'), (report) => {
  showMessage(report);
  showOrders(byId('orders'), report);
  showPayments(byId('payments'), report).catch(() => undefined);
  showTables(byId('tables'), report, (code) => frame.contentWindow.phone?.send('code', code));
});
