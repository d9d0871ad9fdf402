import type { HttpBindings } from '@hono/node-server';
import type { EndpointKey } from './endpointPaths.ts';
import type { RouteFaults } from './faults.ts';
import { type Change, withChange } from './json.ts';
import { fillHistory } from './orders/history.ts';
import { moveOrders } from './orders/moveOrders.ts';
import { sampleOrder } from './orders/sampleOrder.ts';
import type { AnalyticsRecord, CrashRecord, PhoneEvent } from './phone.ts';
import { everydayState, type StateOptions, type WorldState } from './state.ts';

/** A parameter such as `ids[]` becomes the list `ids`. */
export type Query = Record<string, string | string[]>;

export interface LoggedRequest {
  number: number;
  /** Milliseconds since 1970. */
  time: number;
  /** `null` if no endpoint has this path and method. */
  key: EndpointKey | null;
  method: string;
  path: string;
  query: Query;
  body: unknown;
  authorization: string | null;
  /** `null` until the request is answered. */
  status: number | null;
  /** What was wrong with the request, if only a bug in the app can have caused it. */
  refusal?: string;
}

/** A server state with its own log. Each test has a world of its own, so tests can run in parallel. */
export interface World extends RouteFaults {
  name: string;
  /** If true, orders progress by themselves, and table requests are approved after a minute. */
  isLively: boolean;
  state: WorldState;
  requests: LoggedRequest[];
  analytics: AnalyticsRecord[];
  crashes: CrashRecord[];
  phones: Set<(event: PhoneEvent) => void>;
  lastUse: number;
}

/** Gives request handlers their world as `c.var.world`. */
export interface WorldEnv {
  Bindings: HttpBindings;
  Variables: { world: World };
}

/** For requests without the header `x-world`. */
const defaultWorld = 'everyday';
const idleMinutes = 15;
const maxLoggedRequests = 1000;

export const createWorlds = (isLively: boolean) => {
  const worlds = new Map<string, World>();

  const open = (name: string, options: StateOptions = {}): World => {
    const world: World = {
      name,
      isLively,
      state: everydayState(options),
      requests: [],
      faults: [],
      held: [],
      analytics: [],
      crashes: [],
      phones: new Set(),
      lastUse: Date.now(),
    };
    fillHistory(world, options.hasOrderToRate);
    for (const order of options.ordered ?? []) sampleOrder(world, order);
    worlds.set(name, world);
    return world;
  };
  open(defaultWorld);

  const cleanUpTimer = setInterval(() => {
    for (const world of worlds.values())
      if (world.name !== defaultWorld && Date.now() - world.lastUse > idleMinutes * 60_000) worlds.delete(world.name);
  }, 60_000);
  cleanUpTimer.unref();
  const orderTimer = isLively ? setInterval(() => worlds.forEach(moveOrders), 1000) : undefined;
  orderTimer?.unref();

  return {
    open,
    find(name: string | undefined): World | undefined {
      const world = worlds.get(name ?? defaultWorld);
      if (world) world.lastUse = Date.now();
      return world;
    },
    close() {
      clearInterval(cleanUpTimer);
      clearInterval(orderTimer);
    },
  };
};

export const changeWorld = (world: World, change: Change<WorldState>) => {
  world.state = withChange<WorldState>(world.state, change);
};

export const logRequest = (world: World, request: Omit<LoggedRequest, 'number' | 'time' | 'status'>): LoggedRequest => {
  const logged = { ...request, number: (world.requests.at(-1)?.number ?? 0) + 1, time: Date.now(), status: null };
  world.requests.push(logged);
  if (world.requests.length > maxLoggedRequests) world.requests.shift();
  return logged;
};
