import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { openWorld } from '../e2e/standIn.ts';
import { startStandIn } from './server.ts';

let server: Awaited<ReturnType<typeof startStandIn>>;
let address = '';

before(async () => {
  const appFolder = await mkdtemp(join(tmpdir(), 'app-'));
  await writeFile(join(appFolder, 'index.html'), '<!doctype html><head><title>App</title></head>');
  await writeFile(join(appFolder, 'app.js'), 'start()');
  const settings = {
    BASE_URL: 'http://elsewhere:1/api/',
    UPDATES_URL: 'http://elsewhere:1/updates',
    NOTE: '</script>',
  };
  server = await startStandIn({ port: 0, appFolder, settings, isLively: false });
  address = `http://localhost:${server.port}`;
  process.env.STAND_IN = address;
});
after(() => server.close());

const en = 'en/restaurants/1';
const callApi = async (path: string, init: RequestInit = {}) => {
  const reply = await fetch(`${address}/api/${path}`, { signal: AbortSignal.timeout(2000), ...init });
  return { status: reply.status, body: (await reply.json()) as Record<string, unknown> };
};
const send = (method: string, body: object): RequestInit => ({ method, body: JSON.stringify(body) });

const wrongRequests: [name: string, path: string, init: RequestInit | undefined, status: number, message: RegExp][] = [
  ['an unknown path', `v2/${en}/menus`, undefined, 501, /No endpoint/],
  ['a path with an undefined id', `v3/${en}/outlets/undefined/cached-menu`, undefined, 400, /outletId/],
  ['an undefined language', 'v2/undefined/restaurants/1/settings', undefined, 400, /languageCode/],
  ['the wrong version of an endpoint', `v3/${en}/settings`, undefined, 501, /No endpoint/],
  ['the wrong method', `v2/${en}/settings`, send('POST', {}), 501, /takes GET/],
  [
    "an endpoint that isn't implemented",
    `v2_3/${en}/membership/payment/send-paytm-wallet-otp`,
    send('POST', {}),
    501,
    /send_paytm_otp/,
  ],
  ['an unknown query field', `v3/${en}/outlets?lat=1`, undefined, 400, /"lat" is not known/],
  ['a query field of the wrong type', `v3/${en}/outlets?latitude=north`, undefined, 400, /"latitude" must be number/],
  ['a session id of "null"', `v3/${en}/outlet-tables/RIVER1?session_id=null`, undefined, 400, /"session_id"/],
  ['a missing body field', `v2/${en}/devices`, send('PUT', { device_id: 'x' }), 400, /"platform" is missing/],
  [
    'a value that the field does not allow',
    `v2/${en}/devices`,
    send('PUT', { device_id: 'x', platform: 'web' }),
    400,
    /"platform"/,
  ],
  [
    'a body field of the wrong type',
    `v2/${en}/devices/1`,
    send('PATCH', { language_id: '2' }),
    400,
    /"language_id" must be/,
  ],
];
for (const [name, path, init, status, message] of wrongRequests)
  test(`the stand-in refuses ${name}`, async () => {
    const standIn = await openWorld();
    const reply = await callApi(path, { ...init, headers: standIn.headers });
    assert.equal(reply.status, status);
    assert.match(String(reply.body.message), message);
    const refused = await standIn.refused();
    assert.equal(refused.length, 1);
    assert.match(refused[0] ?? '', message);
  });

test("a route's simulated faults apply in the order in which they were added", async () => {
  const { headers, on, requests } = await openWorld();
  const settings = () => callApi(`v2/${en}/settings`, { headers });
  await on('fetch_restaurant_settings', { status: 429, times: 1 });
  await on('fetch_restaurant_settings', { refuse: 'Closed today', times: 1 });
  await on('fetch_restaurant_settings', { reply: { restaurant: { outlets_count: null } }, times: 1 });

  assert.equal((await settings()).status, 429);
  const refusal = await settings();
  assert.deepEqual([refusal.status, refusal.body.success, refusal.body.message], [200, false, 'Closed today']);
  const changed = (await settings()).body.restaurant as Record<string, unknown>;
  assert.equal(changed.restaurant_name, 'Grubvella');
  assert.ok(!('outlets_count' in changed));
  assert.equal((await settings()).body.success, true);
  assert.deepEqual(
    (await requests('fetch_restaurant_settings')).map((request) => request.status),
    [429, 200, 200, 200],
  );
});

test('simulated faults can drop a connection, leave a request unanswered and reorder responses', async () => {
  const { headers, on, release } = await openWorld();
  await on('fetch_language_list', { drop: true });
  await assert.rejects(callApi(`v2/${en}/languages`, { headers }), /terminated/);
  await on('fetch_language_list', { never: true });
  await assert.rejects(callApi(`v2/${en}/languages`, { headers, signal: AbortSignal.timeout(200) }), /timeout/i);

  await on('search_address', { hold: true });
  const order: string[] = [];
  const search = (keyword: string) =>
    callApi(`v2/${en}/google/search?keyword=${keyword}`, { headers }).then(() => order.push(keyword));
  const first = search('kite');
  const second = new Promise((resolve) => setTimeout(resolve, 50)).then(() => search('lotus'));
  await release('search_address', 1);
  await second;
  await release('search_address');
  await first;
  assert.deepEqual(order, ['lotus', 'kite']);
});

test('changes and logins in one world have no effect on another', async () => {
  const [one, other] = await Promise.all([openWorld({ outlets: 1 }), openWorld({ isLoggedIn: true, addresses: 1 })]);
  await one.change({ outlets: { 1: { settings: { is_open: false } } } });
  const outlets = async (headers: HeadersInit) =>
    (await callApi(`v3/${en}/outlets`, { headers })).body.outlets as { settings: { is_open: boolean } }[];
  assert.deepEqual(
    (await outlets(one.headers)).map((outlet) => outlet.settings.is_open),
    [false],
  );
  assert.equal((await outlets(other.headers)).filter((outlet) => outlet.settings.is_open).length, 3);
  assert.equal((await one.requests()).length, 1);

  const addresses = `v2/${en}/customers/customer-addresses`;
  const login = { Authorization: `Bearer ${other.token}` };
  assert.equal((await callApi(addresses, { headers: { ...one.headers, ...login } })).status, 401);
  const mine = await callApi(addresses, { headers: { ...other.headers, ...login } });
  assert.equal((mine.body.customer_addresses as unknown[]).length, 1);
  assert.equal((await callApi(`v2/${en}/settings`, { headers: { 'x-world': 'gone' } })).status, 410);
});

test('outlets are listed by distance and only deliver to nearby addresses', async () => {
  const { headers, token } = await openWorld({ isLoggedIn: true, addresses: 4 });
  const near = await callApi(`v3/${en}/outlets?latitude=19.05&longitude=72.83&limit=2`, { headers });
  assert.deepEqual(
    (near.body.outlets as { name: string }[]).map((outlet) => outlet.name),
    ['Bandra', 'Bopal'],
  );
  const delivers = async (outlet: number, address: number) => {
    const path = `v2_1/${en}/outlets/${outlet}/customer-address/${address}/validate`;
    return (await callApi(path, { headers: { ...headers, Authorization: `Bearer ${token}` } })).body.success;
  };
  assert.deepEqual(await Promise.all([delivers(1, 1), delivers(2, 1), delivers(1, 3), delivers(2, 3)]), [
    true,
    false,
    false,
    true,
  ]);
});

test('every page of the app has settings that point to the server it came from', async () => {
  for (const path of ['/app/', '/app/cart/detail']) {
    const page = await (await fetch(address + path)).text();
    const text = /<head><script>window\.buildSettings = (.*?)<\/script><title>/.exec(page)?.[1] ?? '';
    assert.deepEqual(JSON.parse(text), {
      BASE_URL: `${address}/api/`,
      UPDATES_URL: `${address}/updates`,
      NOTE: '</script>',
    });
  }
  assert.equal(await (await fetch(`${address}/app.js`)).text(), 'start()');
  assert.equal((await fetch(`${address}/..%2f..%2f..%2f..%2fetc%2fpasswd`)).status, 404);
});

test('a phone receives the push messages that are sent in its world', async () => {
  const { headers, push } = await openWorld();
  const events = await fetch(`${address}/phone/events`, { headers });
  const reader = events.body!.pipeThrough(new TextDecoderStream()).getReader();
  await reader.read();
  assert.deepEqual(await push({ notification: { title: 'Hot!' } }), { phones: 1 });
  assert.match((await reader.read()).value ?? '', /"title":"Hot!"/);
  await reader.cancel();
});
