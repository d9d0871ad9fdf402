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
import type { OpenRequest, WorldReport } from '../stand-in/steering.ts';

const address = () => process.env.STAND_IN ?? 'http://localhost:4310';

/**
 * Opens a server state of this test's own. `context` is the browser that shall live in it; `change` says
 * whatever the options have no name for.
 */
export const openWorld = async (
  options: StateOptions & { context?: BrowserContext; change?: Change<WorldState> } = {},
) => {
  const { context, change, ...stateOptions } = options;
  const name = randomUUID();
  const headers = { 'x-world': name };

  const ask = async <Answer>(path: string, record?: object): Promise<Answer> => {
    const reply = await fetch(`${address()}/world${path}`, {
      method: record ? 'POST' : 'GET',
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: record && JSON.stringify(record),
    });
    if (!reply.ok) throw new Error(`The stand-in answered ${reply.status}: ${await reply.text()}`);
    return (await reply.json()) as Answer;
  };
  const report = () => ask<WorldReport>('');

  const { token } = await ask<{ token: string | null }>('', { name, options: stateOptions } satisfies OpenRequest);
  await context?.setExtraHTTPHeaders(headers);

  const standIn = {
    /** The app's address. */
    app: `${address()}/app/`,
    headers,
    /** What the app stores of a guest who is logged in; none when the world has no such guest. */
    token,
    /** Tells a route what to do instead of its usual answer. */
    on: (key: EndpointKey, fault: Fault) => ask<object>('/faults', { key, fault }),
    /** Lets a request go on that waits by `on(key, { hold: true })`: the oldest, or the one at `place`. */
    release: (key: EndpointKey, place = 0) => ask<object>('/release', { key, place }),
    change: (next: Change<WorldState>) => ask<object>('/change', next),
    state: () => ask<WorldState>('/state'),
    /** An order as if the guest had placed it in the app. */
    placeOrder: (sample: SampleOrder = {}) => ask<StoredOrder>('/orders', sample),
    /** Lets something happen to an order: the event named, else what usually comes next. */
    advanceOrder: ({ order_id }: StoredOrder, event?: OrderEvent) => ask<StoredOrder>(`/orders/${order_id}`, { event }),
    /** The staff settles whatever is open at a table. */
    clearTable: (code: string) => ask<object>(`/tables/${code}/clear`, {}),
    /** What is owed, taken and ordered, line by line, and what is wrong with it. */
    books: () => ask<Books>('/books'),
    /** The platform makes whatever was paid for, also when nobody has asked for it. */
    catchUp: () => ask<object>('/catch-up', {}),
    push: (message: SentMessage) => ask<{ phones: number }>('/push', message),
    /** What the app asked, the oldest first. */
    requests: async (key?: EndpointKey) =>
      (await report()).requests.filter((request) => key === undefined || request.key === key),
    /** Requests that the platform's server would not understand: a journey expects none. */
    refused: async () => (await report()).refused,
    analytics: async () => (await report()).analytics,
    crashes: async () => (await report()).crashes,
  };
  if (change) await standIn.change(change);
  return standIn;
};
