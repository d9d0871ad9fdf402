import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { crashes } from '@/platform/crashes';
import {
  appDeleteRequest,
  appGetRequest,
  AppHttpClient,
  appPatchRequest,
  appPostRequest,
  appPutRequest,
} from './client';
import { ApiEndpoints } from './endpoints';

const mockState = {
  applicationState: { baseUrl: '', language: 'gu', restaurantId: 7 },
  userState: { authToken: '' },
};
jest.mock('@/store/store', () => ({ store: { getState: () => mockState } }));
jest.mock('@/platform/crashes', () => ({ crashes: { capture: jest.fn() } }));

const allowAll = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'authorization,content-type',
  'Access-Control-Allow-Methods': 'GET,POST,PUT,PATCH,DELETE',
};

interface Received {
  method?: string;
  url?: string;
  login?: string;
  body: string;
}
let received: Received[] = [];
let reply: (response: ServerResponse) => void;
const answerWith = (status: number, body: unknown) => {
  reply = (response) => response.writeHead(status, allowAll).end(status === 204 ? undefined : JSON.stringify(body));
};

const listen = async () => {
  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    if (request.method === 'OPTIONS') return response.writeHead(204, allowAll).end();
    let body = '';
    for await (const chunk of request) body += chunk;
    const { method, url, headers } = request;
    received.push({ method, url, login: headers.authorization, body });
    return reply(response);
  };
  const server = createServer(answer);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return server;
};
const addressOf = (server: Server) => `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

let platform: Server;
let otherServer: Server;
beforeAll(async () => {
  [platform, otherServer] = await Promise.all([listen(), listen()]);
});
afterAll(() => {
  for (const server of [platform, otherServer]) {
    server.closeAllConnections();
    server.close();
  }
});
beforeEach(() => {
  mockState.applicationState.baseUrl = `${addressOf(platform)}/api/`;
  mockState.userState.authToken = '';
  received = [];
  answerWith(200, { success: true });
  jest.mocked(crashes.capture).mockClear();
});

const noConnection = { msg: 'Network Error', isNetworkError: true };
test.each([
  [200, { success: true, message: 'Done', id: 5 }, { success: true, msg: 'Done', data: { id: 5 } }, 0],
  [200, { success: true, outlets: [null, { id: 5 }] }, { success: true, data: { outlets: [{ id: 5 }] } }, 0],
  [200, { success: false, message: 'No' }, { msg: 'No', isNetworkError: false, error: { data: { message: 'No' } } }, 0],
  [200, { message: 'Odd' }, { msg: 'Odd', isNetworkError: false }, 0],
  [201, { success: true, id: 5 }, { isNetworkError: false, error: { data: { id: 5 } } }, 0],
  [204, undefined, noConnection, 0],
  [200, 'Please log in to this network', noConnection, 0],
  [429, '<h1>Not so fast</h1>', { ...noConnection, statusCode: 429 }, 1],
  [401, undefined, { isNetworkError: false, statusCode: 401 }, 1],
  [502, undefined, { ...noConnection, statusCode: 502 }, 1],
  [500, { message: 'No' }, { isNetworkError: false, statusCode: 500, error: { data: { message: 'No' } } }, 1],
  [
    404,
    { errors: { a: 'b', c: ['d', 'e'] } },
    { statusCode: 404, error: { status: 404, data: { errors: { a: 'b', c: 'd,e' } } } },
    1,
  ],
])('a response with status %p and body %j results in %j', async (status, body, expected, reports) => {
  answerWith(status, body);

  const result = await appGetRequest('v2/x');

  expect(result).toMatchObject({ success: false, ...expected });
  expect('statusCode' in result).toBe(status >= 400);
  expect(crashes.capture).toHaveBeenCalledTimes(reports);
});

test.each([
  ['a repeated request replaces the older one', { page: 1 }, undefined, [2, 2]],
  ['a request for another page leaves the older one running', { page: 2 }, undefined, [1, 2]],
  ['a request for another page replaces the older one if `queryKey` is null', { page: 2 }, null, [2, 2]],
])('%s', async (_, params, queryKey, replies) => {
  const open = new Set(replies).size;
  const held: ServerResponse[] = [];
  reply = (response) => void held.push(response.writeHead(200, allowAll));
  const until = async (isSo: () => boolean) => {
    while (!isSo()) await new Promise((resolve) => void setTimeout(resolve, 5));
  };
  const first = appGetRequest<{ id: number }>('v2/x', { page: 1 }, queryKey);
  await until(() => held.length === 1);
  const second = appGetRequest<{ id: number }>('v2/x', params, queryKey);
  await until(() => held.length === 2 && held.filter(({ destroyed }) => !destroyed).length === open);
  held.forEach((response, index) => response.end(JSON.stringify({ success: true, id: index + 1 })));
  const answers = await Promise.all([first, second]);
  expect(answers.map(({ data }) => data?.id)).toEqual(replies);
  expect(crashes.capture).not.toHaveBeenCalled();
});

test.each([
  [AxiosError.ERR_NETWORK, 'Connection refused', 'Network Error', true],
  [AxiosError.ECONNABORTED, 'timeout of 60000ms exceeded', 'Network Error', true],
  [AxiosError.ERR_BAD_OPTION, 'Bad option', 'Bad option', false],
])('a request that fails with %s ("%s") returns "%s"', async (code, text, msg, isNetworkError) => {
  AppHttpClient.defaults.adapter = () => Promise.reject(new AxiosError(text, code));
  const result = await appGetRequest('x');
  AppHttpClient.defaults.adapter = undefined;

  expect(result).toEqual({ success: false, msg, isNetworkError });
  expect(crashes.capture).toHaveBeenCalledTimes(1);
});

test('null fields are removed from responses, except those about memberships or inside menus', async () => {
  const menu = { offers: null, items: [{ image_id: null }] };
  const outlet = { outlet_id: 5, membership_price: null };
  answerWith(200, {
    success: true,
    club_membership: null,
    cart: null,
    outlets: [{ ...outlet, timeslots: null }],
    menu,
  });

  const { data } = await appGetRequest('x');

  expect(data).toStrictEqual({ success: true, club_membership: null, outlets: [outlet], menu });
});

test('a request without a URL resolves to a failure', async () => {
  const address = undefined as unknown as string;

  expect(await appGetRequest(address)).toMatchObject({ success: false, isNetworkError: false });
  expect(crashes.capture).toHaveBeenCalledTimes(1);
});

test('URLs are completed with the server, language and restaurant from the store', async () => {
  const { fetch_language_list, fetch_upi_apps_list_for_clubmembership, franchise_enquiries } = ApiEndpoints;
  mockState.applicationState.baseUrl = `${addressOf(platform)}/v2/en/v2/en/`;
  await appGetRequest(fetch_language_list, { ids: [1, 2], gone: null, q: 'a&b' });
  mockState.applicationState.baseUrl = `${addressOf(platform)}/v2/en/`;
  await appPostRequest(fetch_upi_apps_list_for_clubmembership());
  await appPostRequest(franchise_enquiries);
  await appGetRequest(ApiEndpoints.fetch_table_detail('a/b?c', null));

  expect(received.map(({ url }) => decodeURI(url ?? ''))).toEqual([
    '//v2/en/v2/gu/restaurants/7/languages?ids[]=1&ids[]=2&q=a%26b',
    '/v2_3/en/restaurants/7/membership/payment/fetch-upi-app',
    '/v2/restaurants/7/franchise-enquiries',
    '/v3/gu/restaurants/7/outlet-tables/a%2Fb%3Fc?session_id=',
  ]);
});

test('POST requests always have a body, but DELETE requests only send what is passed as `data`', async () => {
  await appPostRequest('x');
  await appPutRequest('x');
  await appPatchRequest('x', { a: 1 });
  await appDeleteRequest('x', { device_id: 5 } as object);
  await appDeleteRequest('x', { data: { device_id: 5 } });

  expect(received.map(({ method, body }) => [method, body])).toEqual([
    ['POST', '{}'],
    ['PUT', ''],
    ['PATCH', '{"a":1}'],
    ['DELETE', ''],
    ['DELETE', '{"device_id":5}'],
  ]);
});

test("the auth token is only sent to the platform's server", async () => {
  const next = '/page?n=2';
  await appGetRequest('x');
  mockState.userState.authToken = 'stored';
  await appGetRequest('x');
  await appGetRequest(addressOf(platform) + next);
  await appGetRequest(addressOf(otherServer) + next);
  mockState.userState.authToken = '';
  AppHttpClient.defaults.headers.common.Authorization = 'Bearer fresh';
  await appGetRequest('x');
  await appGetRequest(addressOf(otherServer) + next);
  delete AppHttpClient.defaults.headers.common.Authorization;

  const logins = received.map(({ login }) => login);
  expect(logins).toEqual([undefined, 'Bearer stored', 'Bearer stored', undefined, 'Bearer fresh', undefined]);
});

const secondsUntilTimeout = async (url: string) => {
  let timeout = 0;
  AppHttpClient.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    timeout = config.timeout ?? 0;
    return { data: {}, status: 200, statusText: '', headers: {}, config };
  };
  await appGetRequest(url);
  AppHttpClient.defaults.adapter = undefined;
  return timeout / 1000;
};

const { create_order, update_cart, check_order_status, check_bill_payment_status } = ApiEndpoints;
test.each([
  [ApiEndpoints.fetch_restaurant_settings, 20],
  [ApiEndpoints.fetch_menu(1), 60],
  [ApiEndpoints.fetch_user_live_orders, 20],
  [update_cart(1, 2), 20],
  [check_order_status(1, 2), 20],
  [check_bill_payment_status(1, 2), 20],
  [ApiEndpoints.check_dine_in_table_payment_status(1), 20],
  [ApiEndpoints.hdfc_payment_status('t'), 20],
  [ApiEndpoints.fetch_paytm_transaction_status(1, 2), 20],
])('a request to %s times out after %i seconds', async (url, seconds) => {
  expect(await secondsUntilTimeout(url)).toBe(seconds);
});

test.each([
  create_order(1),
  ApiEndpoints.process_paytm_transaction_for_membership(1),
  ApiEndpoints.stripe_fresh_payment(1, 2),
  ApiEndpoints.stripe_pay_with_saved_payment_card_for_bill_payment(1),
])('a request to %s has no time limit, because it may place an order or charge the guest', async (url) => {
  const hour = 3600;
  expect(await secondsUntilTimeout(url)).toBeGreaterThan(hour);
});

test('the report of a failed request contains no secrets', async () => {
  mockState.userState.authToken = 'login-secret';
  answerWith(422, { token: 'reply-secret' });
  await appPostRequest('v2/pay/5?otp=query-secret', { cvc: 'body-secret' });

  const [tag, error, extra] = jest.mocked(crashes.capture).mock.calls[0] ?? [];
  expect([tag, error?.message, extra]).toEqual([
    'error',
    'Request failed with status code 422',
    { method: 'POST', path: 'v2/pay/5', status: 422 },
  ]);
  expect(JSON.stringify([error, Object.getOwnPropertyNames(error)])).not.toContain('secret');
});
