import type { EndpointKey } from './endpointPaths.ts';
import type { Json } from './json.ts';

/** What a route does instead of, or before, its usual answer. An empty record is the usual answer. */
export interface Fault {
  /** An error status. */
  status?: number;
  /** Status 200 (unless `status` says else) with `success` false and this message. */
  refuse?: string;
  /** Texts for single fields of a refused form. */
  errors?: Record<string, string>;
  /** Changes to the usual answer, or to the refusal; null takes a field away. */
  reply?: { [name: string]: Json };
  /** Milliseconds. */
  wait?: number;
  /** Keeps the request until it is released, so that answers can come in another order. */
  hold?: boolean;
  never?: boolean;
  drop?: boolean;
  /** The server does what it was asked, but the line drops before its answer. */
  loseReply?: boolean;
  /** Something on the way answers with a page of its own; with `loseReply`, after the server has acted. */
  badGateway?: boolean;
  /** How many requests it meets; every one if not said. Later faults of the same route then follow. */
  times?: number;
}

/** What a world has been told about its routes. */
export interface FaultyRoutes {
  faults: { key: EndpointKey; fault: Fault; left: number }[];
  held: { key: EndpointKey; release: () => void }[];
}

export const addFault = (world: FaultyRoutes, key: EndpointKey, fault: Fault) => {
  const left = fault.times ?? Infinity;
  // One that never ends would hide everything after it, so a new one takes its place.
  world.faults = world.faults.filter((entry) => entry.key !== key || entry.left !== Infinity);
  world.faults.push({ key, fault, left });
};

export const takeFault = (world: FaultyRoutes, key: EndpointKey): Fault => {
  const entry = world.faults.find((candidate) => candidate.key === key && candidate.left > 0);
  if (!entry) return {};
  entry.left -= 1;
  return entry.fault;
};

const sleep = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

export const holdRequest = (world: FaultyRoutes, key: EndpointKey) =>
  new Promise<void>((release) => world.held.push({ key, release }));

/** Lets one held request of a route go on: the oldest, or the one at `place`. Waits until it has come. */
export const releaseRequest = async (world: FaultyRoutes, key: EndpointKey, place = 0): Promise<boolean> => {
  for (let patience = 200; patience > 0; patience -= 1) {
    const request = world.held.filter((held) => held.key === key)[place];
    if (request) {
      world.held = world.held.filter((held) => held !== request);
      request.release();
      return true;
    }
    await sleep(50);
  }
  return false;
};

export const delay = (fault: Fault) => (fault.wait ? sleep(fault.wait) : undefined);
