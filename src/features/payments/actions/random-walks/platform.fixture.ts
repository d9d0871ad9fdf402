import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { cloneDeep } from 'es-toolkit/object/cloneDeep';
import { AppHttpClient } from '@/api/client';
import { findEndpoints } from '../../../../../stand-in/endpointPaths';
import { Refusal, type Route } from '../../../../../stand-in/route';
import { cartRoutes } from '../../../../../stand-in/routes/carts';
import { offerRoutes } from '../../../../../stand-in/routes/offers';
import { orderRoutes } from '../../../../../stand-in/routes/orders';
import { paymentRoutes } from '../../../../../stand-in/routes/payments';
import { restaurantRoutes } from '../../../../../stand-in/routes/restaurant';
import { rewardRoutes } from '../../../../../stand-in/routes/rewards';
import { tableRoutes } from '../../../../../stand-in/routes/tables';
import { readShape } from '../../../../../stand-in/shapes';
import { everydayState } from '../../../../../stand-in/state';
import type { LoggedRequest, World } from '../../../../../stand-in/worlds';

// jsdom has no `structuredClone`.
globalThis.structuredClone ??= cloneDeep as typeof structuredClone;

const routes: Route[] = [
  ...cartRoutes,
  ...offerRoutes,
  ...orderRoutes,
  ...paymentRoutes,
  ...restaurantRoutes,
  ...rewardRoutes,
  ...tableRoutes,
];

/** What the app gets. "answer" is the platform's own response, and the others replace it. */
export type Reply = 'answer' | 'network error' | 'timeout' | 'proxy page' | 'server error' | 'refusal';
export interface Fate {
  reply: Reply;
  /** Whether the platform processes the request. If this is missing, it only does so for an "answer". */
  isProcessed?: boolean;
  /** How long the request takes to reach the platform, in milliseconds. */
  delay?: number;
  /** How long the response takes to reach the app, in milliseconds. */
  lag?: number;
}

export const openWorld = (): World => ({
  name: 'test',
  isLively: false,
  state: everydayState({ isLoggedIn: true }),
  requests: [],
  faults: [],
  held: [],
  analytics: [],
  crashes: [],
  phones: new Set(),
  lastUse: 0,
});

/** Requests with a longer delay, in milliseconds, haven't left the phone yet, so they are lost if the app is closed. */
const longestDelayOnLine = 1000;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const queryOf = ({ url = '', params }: InternalAxiosRequestConfig) => {
  const given = Object.entries((params ?? {}) as object).filter(([, value]) => value !== null && value !== undefined);
  return { ...Object.fromEntries(new URL(url, 'http://x').searchParams), ...Object.fromEntries(given) };
};

const callRoute = (world: World, config: InternalAxiosRequestConfig) => {
  const path = new URL(config.url ?? '', 'http://x').pathname.replace('restaurants//', 'restaurants/1/');
  const { matches } = findEndpoints(config.method?.toUpperCase() ?? 'GET', path);
  const match = matches.find(({ key }) => routes.some((route) => route.key === key));
  const route = routes.find(({ key }) => key === match?.key);
  if (!match || !route) throw new Error(`No route for ${path}`);
  const query = readShape(route.query ?? {}, queryOf(config), true);
  const body = readShape(
    route.body ?? {},
    JSON.parse((config.data as string | undefined) ?? '{}') as Record<string, unknown>,
  );
  const problems = [...query.problems, ...body.problems];
  if (problems.length > 0) throw new Error(`${match.key}: ${problems.join('; ')}`);
  return route.answer(world, {
    ids: match.ids,
    query: query.values,
    body: body.values,
    language: 'en',
    isLoggedIn: true,
    origin: 'http://x',
  });
};

const answer = (world: World, config: InternalAxiosRequestConfig) => {
  try {
    return { status: 200, data: { success: true, message: 'Done', ...callRoute(world, config) } };
  } catch (error) {
    if (!(error instanceof Refusal)) world.requests.push({ refusal: String(error) } as LoggedRequest);
    const { status = 400, message, fields } = error as Refusal;
    return { status, data: { success: false, message, ...fields } };
  }
};

/**
 * Cart requests wait in a queue, which survives a restart in these tests. They still get their responses afterwards,
 * because the queue would block without them.
 */
const isCart = (path = '') => /\/carts(\/\d+)?$/.test(path);

let newestConnection = 0;

/**
 * Connects the app to the stand-in without a network. `fateOf` decides what happens to each request. Connecting again
 * simulates a restart of the app, so earlier requests never get a response.
 */
export const connectPlatform = (world: World, fateOf: (path: string) => Fate) => {
  const connection = ++newestConnection;
  const hasRestarted = () => connection !== newestConnection;
  const noResponse = new Promise<never>(() => {});
  const adapter = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
    const { reply, isProcessed = reply === 'answer', delay = 40, lag = 0 } = fateOf(config.url ?? '');
    await wait(delay);
    if (delay > longestDelayOnLine && hasRestarted()) return noResponse;
    const respond = ({ status, data }: { status: number; data: unknown }) => {
      const response = { status, data: cloneDeep(data), statusText: '', headers: {}, config };
      if (status === 200) return response;
      throw new AxiosError(`Status ${status}`, 'ERR_BAD_RESPONSE', config, undefined, response);
    };
    const answered = isProcessed ? answer(world, config) : undefined;
    if (lag > 0) await wait(lag);
    if (hasRestarted() && !isCart(config.url)) return noResponse;
    if (reply === 'answer' && answered) return respond(answered);
    if (reply === 'refusal') return respond({ status: 200, data: { success: false, message: 'Not now' } });
    if (reply === 'proxy page') return respond({ status: 504, data: '<h1>Gateway Time-out</h1>' });
    if (reply === 'server error') return respond({ status: 500, data: { success: false, message: 'Server Error' } });
    if (reply === 'timeout') {
      await wait(config.timeout ?? 0);
      throw new AxiosError('timeout', 'ECONNABORTED', config);
    }
    throw new AxiosError('Network Error', 'ERR_NETWORK', config);
  };
  AppHttpClient.defaults.adapter = adapter;
};
