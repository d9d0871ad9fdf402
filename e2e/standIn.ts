import { randomUUID } from 'node:crypto';
import type { BrowserContext } from '@playwright/test';
import type { EndpointKey } from '../stand-in/endpointPaths.ts';
import type { Fault } from '../stand-in/faults.ts';
import type { Change } from '../stand-in/json.ts';
import type { OrderEvent } from '../stand-in/orders/advanceOrder.ts';
import type { StoredOrder } from '../stand-in/orders/orders.ts';
import type { SampleOrder } from '../stand-in/orders/sampleOrder.ts';
import type { Books } from '../stand-in/payments/books.ts';
import type { SentMessage } from '../stand-in/phone.ts';
import type { StateOptions, WorldState } from '../stand-in/state.ts';
import type { OpenRequest, WorldReport } from '../stand-in/worldRoutes.ts';

const address = () => process.env.STAND_IN ?? 'http://localhost:4310';

/**
 * Creates a server state for a single test. All requests from the browser `context` use it. `change` sets whatever the
 * other options don't cover.
 */
export const openWorld = async (
  options: StateOptions & { context?: BrowserContext; change?: Change<WorldState> } = {},
) => {
  const { context, change, ...stateOptions } = options;
  const name = randomUUID();
  const headers = { 'x-world': name };

  const call = async <Answer>(path: string, record?: object): Promise<Answer> => {
    const reply = await fetch(`${address()}/world${path}`, {
      method: record ? 'POST' : 'GET',
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: record && JSON.stringify(record),
    });
    if (!reply.ok) throw new Error(`The stand-in answered ${reply.status}: ${await reply.text()}`);
    return (await reply.json()) as Answer;
  };
  const report = () => call<WorldReport>('');

  const { token } = await call<{ token: string | null }>('', { name, options: stateOptions } satisfies OpenRequest);
  await context?.setExtraHTTPHeaders(headers);

  const standIn = {
    /** The URL of the app. */
    app: `${address()}/app/`,
    headers,
    /** The login token that the app stores; `null` if the guest isn't logged in. */
    token,
    /** Makes an endpoint behave differently. An empty `fault` restores its usual response. */
    on: (key: EndpointKey, fault: Fault) => call<object>('/faults', { key, fault }),
    /** Continues a request that `on(key, { hold: true })` has held. `index` 0 is the oldest one. */
    release: (key: EndpointKey, index = 0) => call<object>('/release', { key, index }),
    change: (next: Change<WorldState>) => call<object>('/change', next),
    state: () => call<WorldState>('/state'),
    /** Places an order for the guest, or for the `friend` that `sample` names, without using the app. */
    placeOrder: (sample: SampleOrder = {}) => call<StoredOrder>('/orders', sample),
    /** Triggers an event for an order. Defaults to the step that usually comes next. */
    advanceOrder: ({ order_id }: StoredOrder, event?: OrderEvent) =>
      call<StoredOrder>(`/orders/${order_id}`, { event }),
    /** Ends the session at a table, as the staff would. */
    clearTable: (code: string) => call<object>(`/tables/${code}/clear`, {}),
    /** What was owed, charged and ordered for each purchase, with complaints about mistakes such as double charges. */
    books: () => call<Books>('/books'),
    /** Creates the orders and passes that have been paid for, even if the app never asks for them. */
    catchUp: () => call<object>('/catch-up', {}),
    push: (message: SentMessage) => call<{ phones: number }>('/push', message),
    /** The app's requests, oldest first. */
    requests: async (key?: EndpointKey) =>
      (await report()).requests.filter((request) => key === undefined || request.key === key),
    /** Requests that the real server would reject. Each test checks at its end that there are none. */
    refused: async () => (await report()).refused,
    analytics: async () => (await report()).analytics,
    crashes: async () => (await report()).crashes,
  };
  if (change) await standIn.change(change);
  return standIn;
};
