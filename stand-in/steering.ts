import { Hono } from 'hono';
import { addFault, releaseRequest, type Fault } from './faults.ts';
import type { EndpointKey } from './endpointPaths.ts';
import type { Change } from './json.ts';
import type { AnalyticsRecord, CrashRecord, SentMessage } from './phone.ts';
import type { StateOptions, WorldState } from './state.ts';
import { changeWorld, type InWorld, type LoggedRequest, type World } from './worlds.ts';

/** What has happened in a world. */
export interface WorldReport {
  requests: LoggedRequest[];
  /** What was wrong with requests that no server of ours would understand. */
  refused: string[];
  analytics: AnalyticsRecord[];
  crashes: CrashRecord[];
}

export interface OpenRequest {
  name: string;
  options?: StateOptions;
}

const reportOf = ({ requests, analytics, crashes }: World, since = 0): WorldReport => ({
  requests: requests.filter((request) => request.number > since),
  refused: requests.flatMap((request) =>
    request.refusal ? [`${request.method} ${request.path}: ${request.refusal}`] : [],
  ),
  analytics,
  crashes,
});

/** How tests and the start page move a world: the one that the header `x-world` names. */
export const steering = new Hono<InWorld>()
  .get('/', (c) => c.json(reportOf(c.var.world, Number(c.req.query('since') ?? 0))))
  .get('/state', (c) => c.json(c.var.world.state))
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
    const { key, place } = await c.req.json<{ key: EndpointKey; place?: number }>();
    if (await releaseRequest(c.var.world, key, place)) return c.json({});
    return c.json({ message: `No held request of ${key} came` }, 404);
  })
  .post('/push', async (c) => {
    const message = await c.req.json<SentMessage>();
    for (const listener of c.var.world.phones) listener({ type: 'push', message });
    return c.json({ phones: c.var.world.phones.size });
  });
