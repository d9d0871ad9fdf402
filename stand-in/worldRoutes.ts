import { Hono } from 'hono';
import type { TableBookingRequestData } from '../src/constants/records/table.ts';
import { addFault, type Fault, releaseRequest } from './faults.ts';
import type { EndpointKey } from './endpointPaths.ts';
import type { Change } from './json.ts';
import { advanceOrder, type OrderEvent } from './orders/advanceOrder.ts';
import { type BoardOrder, orderBoard } from './orders/orderBoard.ts';
import { type BoardTable, tableBoard } from './orders/tableBoard.ts';
import { type SampleOrder, sampleOrder } from './orders/sampleOrder.ts';
import { clearTable } from './orders/sessions.ts';
import { booksOf } from './payments/books.ts';
import { catchUp } from './payments/transactions.ts';
import type { AnalyticsRecord, CrashRecord, SentMessage } from './phone.ts';
import type { SentCode, StateOptions, WorldState } from './state.ts';
import { changeWorld, type LoggedRequest, type World, type WorldEnv } from './worlds.ts';

/** What has happened in a world, for the start page and for checks in tests. */
export interface WorldReport {
  requests: LoggedRequest[];
  /** Requests that only a bug in the app can cause, each with an error message. */
  refused: string[];
  analytics: AnalyticsRecord[];
  crashes: CrashRecord[];
  orders: BoardOrder[];
  tables: BoardTable[];
  booking?: TableBookingRequestData;
  /** The latest one-time password that was sent to the guest. */
  sentCode?: SentCode;
}

export interface OpenRequest {
  name: string;
  options?: StateOptions;
}

const reportOf = (world: World, since = 0): WorldReport => {
  const { requests, analytics, crashes, state } = world;
  return {
    requests: requests.filter((request) => request.number > since),
    refused: requests.flatMap((request) =>
      request.refusal ? [`${request.method} ${request.path}: ${request.refusal}`] : [],
    ),
    analytics,
    crashes,
    orders: orderBoard(world),
    tables: tableBoard(world),
    booking: state.guest.booking,
    sentCode: state.sentCode,
  };
};

/** Lets tests and the start page inspect and change a world. The header `x-world` selects it. */
export const worldRoutes = new Hono<WorldEnv>()
  .get('/', (c) => c.json(reportOf(c.var.world, Number(c.req.query('since') ?? 0))))
  .get('/state', (c) => c.json(c.var.world.state))
  .get('/books', (c) => c.json(booksOf(c.var.world)))
  .post('/catch-up', (c) => {
    catchUp(c.var.world);
    return c.json({});
  })
  .post('/change', async (c) => {
    changeWorld(c.var.world, await c.req.json<Change<WorldState>>());
    return c.json({});
  })
  .post('/faults', async (c) => {
    const { key, fault } = await c.req.json<{ key: EndpointKey; fault: Fault }>();
    addFault(c.var.world, key, fault);
    return c.json({});
  })
  .post('/release', async (c) => {
    const { key, index } = await c.req.json<{ key: EndpointKey; index?: number }>();
    if (await releaseRequest(c.var.world, key, index)) return c.json({});
    return c.json({ message: `No request to ${key} was held` }, 404);
  })
  .post('/orders', async (c) => c.json(sampleOrder(c.var.world, await c.req.json<SampleOrder>())))
  .post('/orders/:id', async (c) => {
    const { event } = await c.req.json<{ event?: OrderEvent }>();
    return c.json(advanceOrder(c.var.world, c.req.param('id'), event));
  })
  .post('/tables/:code/clear', (c) => {
    clearTable(c.var.world, c.req.param('code'));
    return c.json({});
  })
  .post('/push', async (c) => {
    const message = await c.req.json<SentMessage>();
    for (const listener of c.var.world.phones) listener({ type: 'push', message });
    return c.json({ phones: c.var.world.phones.size });
  });
