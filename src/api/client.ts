import axios, { type AxiosRequestConfig, type InternalAxiosRequestConfig } from 'axios';
import { API_BASE_URL } from '@/constants/buildSettings';
import { applyServerTime } from '@/platform/serverClock';
import { store } from '@/store/store';
import { isLoginExpired } from './answers';
import { readReply } from './readReply';
import { type ApiResult, processError, processResponse, recordOf } from './results';

const defaultTimeout = 20_000;
/** Menus are large, and on Android the timeout includes the whole download. */
const menuTimeout = 60_000;
/** A day instead of 0, because with 0 the phone uses its own timeout, which can be as short as a minute. */
const noTimeout = 24 * 60 * 60_000;

/** Requests that place an order or charge the guest. After a timeout, we wouldn't know whether they had succeeded. */
const isOrderOrCharge = (path: string) =>
  /(outlets\/[^/]+\/orders|process-transaction|(create|card)-payment)$/.test(path);

const timeoutOf = (url: string) => {
  const path = url.replace(/\?.*/, '');
  if (isOrderOrCharge(path)) return noTimeout;
  return path.endsWith('/cached-menu') ? menuTimeout : defaultTimeout;
};

const originOf = (url: string) => /^(https?:)?\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();

export const AppHttpClient = axios.create({ baseURL: API_BASE_URL, transformResponse: readReply });

const completeRequest = (request: InternalAxiosRequestConfig) => {
  const { applicationState, userState } = store.getState();
  const { baseUrl, language, restaurantId } = applicationState;
  if (!request.url) throw new Error('The request has no URL');

  const server = baseUrl.replace('v2/en', '');
  request.baseURL = server;
  request.url = request.url
    .replace(':languageCode', () => language)
    .replace(':restaurantId', () => String(restaurantId));
  request.timeout = timeoutOf(request.url);

  if (userState.authToken) request.headers.set('Authorization', `Bearer ${userState.authToken}`);
  // The URL of a list's next page comes from a response, so it could point anywhere. Only send the auth token to the
  // restaurant's own server.
  const fullUrl = AppHttpClient.getUri({ baseURL: server, url: request.url });
  if (originOf(fullUrl) !== originOf(server)) request.headers.delete('Authorization');
  return request;
};
AppHttpClient.interceptors.request.use(completeRequest);

AppHttpClient.interceptors.response.use((response) => {
  // Responses without a JSON object come from a hotspot or proxy, whose clock may be wrong.
  if (recordOf(response.data)) applyServerTime(response.headers.date);
  return response;
});

/** `handle` is called whenever the server rejects the guest's auth token. The app sets it when it starts. */
export const expiredLogin = { handle: () => {} };

const send = async <Body>(request: AxiosRequestConfig): Promise<ApiResult<Body>> => {
  try {
    const { status, data } = await AppHttpClient.request<unknown>(request);
    return processResponse<Body>(status, data);
  } catch (error) {
    const failure = processError(error);
    if (isLoginExpired(failure)) expiredLogin.handle();
    return failure;
  }
};

interface RunningQuery {
  /** Cancels the query and resolves it to the result of a newer one. */
  replaceWith: (newer: Promise<ApiResult<never>>) => void;
}
const runningQueries = new Map<string, RunningQuery>();

/**
 * Sends a request that changes nothing on the server. If the same query is already running, cancels the older request,
 * and both calls resolve to the new result. Phones only open about five connections to a server, so requests that hang
 * could block all others.
 */
const sendQuery = <Body>(request: AxiosRequestConfig, queryKey: unknown): Promise<ApiResult<Body>> => {
  const key = JSON.stringify([request.url, queryKey]);
  const olderQuery = runningQueries.get(key);
  const controller = new AbortController();
  const result = new Promise<ApiResult<Body>>((resolve) => {
    const query: RunningQuery = {
      replaceWith(newer) {
        resolve(newer);
        controller.abort();
      },
    };
    runningQueries.set(key, query);
    void send<Body>({ ...request, signal: controller.signal }).then((reply) => {
      if (runningQueries.get(key) === query) runningQueries.delete(key);
      // Has no effect after `replaceWith`, because a promise is only resolved once.
      resolve(reply);
    });
  });
  olderQuery?.replaceWith(result as Promise<ApiResult<never>>);
  return result;
};

/**
 * A newer request with the same `url` and `queryKey` replaces the older one. Pass null as `queryKey` if only the newest
 * request to this URL matters, whatever its `params`.
 */
export const appGetRequest = <Body = object>(url: string, params?: object, queryKey: unknown = params) =>
  sendQuery<Body>({ method: 'GET', url, params }, queryKey);

/** For the few endpoints that expect a POST although they change nothing. `queryKey` works as in `appGetRequest`. */
export const appPostQuery = <Body = object>(url: string, data: object = {}, queryKey: unknown = data) =>
  sendQuery<Body>({ method: 'POST', url, data }, queryKey);

export const appPostRequest = <Body = object>(url: string, data: object = {}) =>
  send<Body>({ method: 'POST', url, data });

export const appPutRequest = <Body = object>(url: string, data?: object) => send<Body>({ method: 'PUT', url, data });

export const appPatchRequest = <Body = object>(url: string, data?: object) =>
  send<Body>({ method: 'PATCH', url, data });

/** Unlike in `appPostRequest`, the second argument isn't the body. Pass the body as its `data`. */
export const appDeleteRequest = <Body = object>(
  url: string,
  { headers, params, data }: Pick<AxiosRequestConfig<object>, 'headers' | 'params' | 'data'> = {},
) => send<Body>({ method: 'DELETE', url, headers, params, data });
