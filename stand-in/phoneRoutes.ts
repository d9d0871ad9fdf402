import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import type { AnalyticsRecord, CrashRecord, PhoneEvent, StoreDetails, UpdateOffer } from './phone.ts';
import type { OfferedUpdate } from './state.ts';
import type { InWorld } from './worlds.ts';

const pieces = 20;

/** What an update consists of is of no interest here: noughts, as many as announced. */
const offerOf = ({ label, isMandatory, packageSize, outcome }: OfferedUpdate): UpdateOffer => {
  const promised = Buffer.alloc(packageSize, outcome === 'wrong bytes' ? 1 : 0);
  return { label, isMandatory, packageSize, hash: createHash('sha256').update(promised).digest('hex') };
};

const bytesOf = ({ packageSize, duration, outcome }: OfferedUpdate, breakLine: () => void) => {
  let sent = 0;
  return new ReadableStream<Uint8Array>({
    async pull(controller) {
      await new Promise((resolve) => setTimeout(resolve, duration / pieces));
      if (outcome === 'broken line' && sent >= packageSize / 2) return breakLine();
      const size = Math.min(Math.ceil(packageSize / pieces), packageSize - sent);
      if (size === 0) return controller.close();
      sent += size;
      controller.enqueue(new Uint8Array(size));
    },
  });
};

/** The services that a phone reaches beside the restaurant's server. */
export const phoneRoutes = new Hono<InWorld>()
  .get('/events', (c) => {
    const { phones } = c.var.world;
    return streamSSE(c, async (stream) => {
      const listener = (event: PhoneEvent) => void stream.writeSSE({ data: JSON.stringify(event) });
      phones.add(listener);
      stream.onAbort(() => void phones.delete(listener));
      // A first line opens the stream on the other side.
      await stream.write(':\n\n');
      while (!stream.aborted) await stream.sleep(1000);
    });
  })
  .get('/updates', (c) => {
    const { update } = c.var.world.state.phone;
    const isNew = update && update.label !== c.req.query('label');
    return c.json<{ update: UpdateOffer | null }>({ update: isNew ? offerOf(update) : null });
  })
  .get('/updates/:label', (c) => {
    const { update } = c.var.world.state.phone;
    if (update?.label !== c.req.param('label')) return c.notFound();
    const breakLine = () => void c.env.incoming.socket.destroy();
    return c.body(bytesOf(update, breakLine), 200, { 'Content-Type': 'application/octet-stream' });
  })
  .get('/store-listing', (c) => c.json<StoreDetails>({ version: c.var.world.state.phone.storeVersion }))
  .post('/analytics', async (c) => {
    c.var.world.analytics.push(await c.req.json<AnalyticsRecord>());
    return c.json({});
  })
  .post('/crashes', async (c) => {
    c.var.world.crashes.push(await c.req.json<CrashRecord>());
    return c.json({});
  });
