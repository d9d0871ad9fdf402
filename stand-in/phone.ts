import type { PushMessage } from '../src/platform/notifications.types.ts';
import type { StoreDetails } from '../src/platform/storeListing.types.ts';
import type { UpdatePackage } from '../src/platform/updates.types.ts';

/**
 * How the browser versions of phone features, such as push messages, talk to this server. As in all requests, the
 * header `x-world` selects the world.
 *
 * GET  /phone/events                  server-sent events, each `data` a `PhoneEvent`
 * GET  /phone/updates?key=&label=     `{ update: UpdateOffer | null }`, `null` if the label is up to date
 * GET  /phone/updates/LABEL           the update's bytes, in chunks
 * GET  /phone/store-listing?country=  `StoreDetails`
 * POST /phone/analytics               one `AnalyticsRecord`
 * POST /phone/crashes                 one `CrashRecord`
 */

/** If a `topic` is set, only phones that have subscribed to it show the message. */
export type SentMessage = PushMessage & { topic?: string };

export type PhoneEvent = { type: 'push'; message: SentMessage };

export interface UpdateOffer extends UpdatePackage {
  label: string;
  /** SHA-256 of the update's bytes, in hexadecimal. The app must not install an update with another hash. */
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
