import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import type { AnalyticsRecord, CrashRecord, PhoneEvent, StoreDetails, UpdateOffer } from './phone.ts';
import type { OfferedUpdate } from './state.ts';
import type { WorldEnv } from './worlds.ts';

const chunkCount = 20;

/** The download only contains zeros. For "wrong bytes", the hash belongs to other bytes. */
const updateOfferOf = ({ label, isMandatory, packageSize, outcome }: OfferedUpdate): UpdateOffer => {
  const hashedBytes = Buffer.alloc(packageSize, outcome === 'wrong bytes' ? 1 : 0);
  return { label, isMandatory, packageSize, hash: createHash('sha256').update(hashedBytes).digest('hex') };
};

/** Calls `getUpdate` for each chunk, because a test may change the duration during the download. */
const downloadOf = (getUpdate: () => OfferedUpdate, dropConnection: () => void) => {
  let sent = 0;
  return new ReadableStream<Uint8Array>({
    async pull(controller) {
      const { packageSize, duration, outcome } = getUpdate();
      await new Promise((resolve) => setTimeout(resolve, duration / chunkCount));
      if (outcome === 'broken line' && sent >= packageSize / 2) return dropConnection();
      const size = Math.min(Math.ceil(packageSize / chunkCount), packageSize - sent);
      if (size === 0) return controller.close();
      sent += size;
      controller.enqueue(new Uint8Array(size));
    },
  });
};

/** Replaces the services that phones use besides the restaurant's server, such as push messages and the app store. */
export const phoneRoutes = new Hono<WorldEnv>()
  .get('/events', (c) => {
    const { phones } = c.var.world;
    return streamSSE(c, async (stream) => {
      const listener = (event: PhoneEvent) => void stream.writeSSE({ data: JSON.stringify(event) });
      phones.add(listener);
      stream.onAbort(() => void phones.delete(listener));
      // Send an empty comment, because the browser only opens the stream once something arrives.
      await stream.write(':\n\n');
      while (!stream.aborted) await stream.sleep(1000);
    });
  })
  .get('/updates', (c) => {
    const { update } = c.var.world.state.phone;
    const isNew = update && update.label !== c.req.query('label');
    return c.json<{ update: UpdateOffer | null }>({ update: isNew ? updateOfferOf(update) : null });
  })
  .get('/updates/:label', (c) => {
    const { update } = c.var.world.state.phone;
    if (update?.label !== c.req.param('label')) return c.notFound();
    const dropConnection = () => void c.env.incoming.socket.destroy();
    const getUpdate = () => c.var.world.state.phone.update ?? update;
    return c.body(downloadOf(getUpdate, dropConnection), 200, { 'Content-Type': 'application/octet-stream' });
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
