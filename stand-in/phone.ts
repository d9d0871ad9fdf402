import type { PushMessage } from '../src/platform/notifications.types.ts';
import type { StoreDetails } from '../src/platform/storeListing.types.ts';
import type { UpdatePackage } from '../src/platform/updates.types.ts';

/**
 * What the browser's doubles of phone facilities exchange with this server, under `/phone/` of the app's own
 * address. The header `x-world` names the world here as everywhere.
 *
 * GET  /phone/events                  server-sent events, each `data` a `PhoneEvent`
 * GET  /phone/updates?key=&label=     `{ update: UpdateOffer | null }` for a deployment key and the running label
 * GET  /phone/updates/LABEL           the bytes of that update, in pieces; the line drops if it shall fail
 * GET  /phone/store-listing?country=  `StoreDetails`
 * POST /phone/analytics               one `AnalyticsRecord`
 * POST /phone/crashes                 one `CrashRecord`
 */

/** With a topic, it is meant for the phones alone that have subscribed to it. */
export type SentMessage = PushMessage & { topic?: string };

export type PhoneEvent = { type: 'push'; message: SentMessage };

export interface UpdateOffer extends UpdatePackage {
  label: string;
  /** SHA-256 of the bytes, hexadecimal. An update whose bytes give another one must not be installed. */
  hash: string;
}

export type { StoreDetails };

export interface AnalyticsRecord {
  provider: string;
  name: string;
  parameters?: unknown;
}

export interface CrashRecord {
  message: string;
  tag?: string;
  extra?: unknown;
}
