import type { HttpBindings } from '@hono/node-server';
import type { EndpointKey } from './endpointPaths.ts';
import type { FaultyRoutes } from './faults.ts';
import { changed, type Change } from './json.ts';
import { fillHistory } from './orders/history.ts';
import { moveOrders } from './orders/moveOrders.ts';
import { sampleOrder } from './orders/sampleOrder.ts';
import type { AnalyticsRecord, CrashRecord, PhoneEvent } from './phone.ts';
import { everydayState, type StateOptions, type WorldState } from './state.ts';

/** Names that end in "[]" give a list, under the name without it. */
export type Query = Record<string, string | string[]>;

/** A request as the server received it. */
export interface LoggedRequest {
  number: number;
  /** Milliseconds since 1970. */
  time: number;
  /** None when the app asked for something that no endpoint names. */
  key: EndpointKey | null;
  method: string;
  path: string;
  query: Query;
  body: unknown;
  authorization: string | null;
  /** None while it waits for its answer. */
  status: number | null;
  /** Why it was a wrong request. */
  refusal?: string;
}

/** One state of the server, with everything that happened in it. Tests have one each and so run side by side. */
export interface World extends FaultyRoutes {
  name: string;
  /** Orders are cooked and carried by themselves; else every step waits to be pushed. */
  isLively: boolean;
  state: WorldState;
  requests: LoggedRequest[];
  analytics: AnalyticsRecord[];
  crashes: CrashRecord[];
  phones: Set<(event: PhoneEvent) => void>;
  lastUse: number;
}

/** What handlers find in their context: the world that the request belongs to. */
export interface InWorld {
  Bindings: HttpBindings;
  Variables: { world: World };
}

/** The world of whoever names none. */
const everyday = 'everyday';
const idleMinutes = 15;
const longestLog = 1000;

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
  open(everyday);

  const sweep = setInterval(() => {
    for (const world of worlds.values())
      if (world.name !== everyday && Date.now() - world.lastUse > idleMinutes * 60_000) worlds.delete(world.name);
  }, 60_000);
  sweep.unref();
  const life = isLively ? setInterval(() => worlds.forEach(moveOrders), 1000) : undefined;
  life?.unref();

  return {
    open,
    find(name: string | undefined): World | undefined {
      const world = worlds.get(name ?? everyday);
      if (world) world.lastUse = Date.now();
      return world;
    },
    close() {
      clearInterval(sweep);
      clearInterval(life);
    },
  };
};

export const changeWorld = (world: World, change: Change<WorldState>) => {
  world.state = changed<WorldState>(world.state, change);
};

export const logRequest = (world: World, request: Omit<LoggedRequest, 'number' | 'time' | 'status'>): LoggedRequest => {
  const logged = { ...request, number: (world.requests.at(-1)?.number ?? 0) + 1, time: Date.now(), status: null };
  world.requests.push(logged);
  if (world.requests.length > longestLog) world.requests.shift();
  return logged;
};
