import type { EndpointKey } from './endpointPaths.ts';
import type { Json } from './json.ts';

/** Makes a route misbehave. To end a fault that has no `times`, replace it with an empty record. */
export interface Fault {
  /** The HTTP status of an error response. */
  status?: number;
  /** Responds with `success: false` and this message. The status is 200 unless `status` is set. */
  refuse?: string;
  /** Error messages for individual form fields. */
  errors?: Record<string, string>;
  /** Fields to change in the response. `null` removes a field. */
  reply?: { [name: string]: Json };
  /** Delay in milliseconds. */
  wait?: number;
  /** Holds the request until the test releases it, so that responses can arrive in another order. */
  hold?: boolean;
  /** Never responds. */
  never?: boolean;
  /** Drops the connection. The request has no effect. */
  drop?: boolean;
  /** Drops the connection during the response, so the request has taken effect without the app knowing. */
  loseReply?: boolean;
  /** Responds with a gateway's error page. The request only has an effect if `loseReply` is set, too. */
  badGateway?: boolean;
  /** How many requests are affected before the route's next fault takes over. Defaults to all. */
  times?: number;
}

export interface RouteFaults {
  faults: { key: EndpointKey; fault: Fault; left: number }[];
  held: { key: EndpointKey; release: () => void }[];
}

export const addFault = (world: RouteFaults, key: EndpointKey, fault: Fault) => {
  const left = fault.times ?? Infinity;
  // A fault without `times` never ends, so remove it. Otherwise, the new one would never take effect.
  world.faults = world.faults.filter((entry) => entry.key !== key || entry.left !== Infinity);
  world.faults.push({ key, fault, left });
};

export const takeFault = (world: RouteFaults, key: EndpointKey): Fault => {
  const entry = world.faults.find((candidate) => candidate.key === key && candidate.left > 0);
  if (!entry) return {};
  entry.left -= 1;
  return entry.fault;
};

export const sleep = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

export const holdRequest = (world: RouteFaults, key: EndpointKey) =>
  new Promise<void>((release) => world.held.push({ key, release }));

/** Continues a held request; index 0 is the oldest. Resolves to false if none arrives within thirty seconds. */
export const releaseRequest = async (world: RouteFaults, key: EndpointKey, index = 0): Promise<boolean> => {
  for (let attempts = 600; attempts > 0; attempts -= 1) {
    const request = world.held.filter((held) => held.key === key)[index];
    if (request) {
      world.held = world.held.filter((held) => held !== request);
      request.release();
      return true;
    }
    await sleep(50);
  }
  return false;
};
