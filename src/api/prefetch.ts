import { store } from '@/store/store';
import { appGetRequest } from './client';
import type { ApiResult } from './results';
import { selectRequestContext } from './retryIfOutdated';

/** In milliseconds. Older responses are requested again. */
const maxAge = 20_000;

const prefetched = new Map<string, { requestedAt: number; reply: Promise<ApiResult<never>> }>();

/** Includes everything that the response depends on, such as the guest and the language. */
const keyOf = (url: string, params?: object) => {
  const state = store.getState();
  return JSON.stringify([selectRequestContext(state), state.userState.authToken, url, params]);
};

/** Starts a request whose response will soon be needed. `getPrefetched` returns it. */
export const prefetch = (url: string, params?: object) => {
  prefetched.set(keyOf(url, params), { requestedAt: Date.now(), reply: appGetRequest(url, params) });
};

/** Returns the prefetched response, even a failed one, or sends a new request. Each response is used only once. */
export const getPrefetched = <Body>(url: string, params?: object): Promise<ApiResult<Body>> => {
  const key = keyOf(url, params);
  const found = prefetched.get(key);
  prefetched.delete(key);
  return found && Date.now() < found.requestedAt + maxAge ? found.reply : appGetRequest<Body>(url, params);
};

/** Frees the memory of responses that won't be needed, because menus are large. */
export const dropPrefetched = () => prefetched.clear();
