import axios, { type AxiosRequestConfig, type InternalAxiosRequestConfig } from 'axios';
import { mapValues } from 'es-toolkit/object/mapValues';
import { API_BASE_URL } from '@/constants/buildSettings';
import type { CartErrors, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { applyServerTime } from '@/platform/serverClock';
import { store } from '@/store/store';
import { readReply } from './readReply';
import { report } from './report';

/** The fields that responses to failed requests can have. Each endpoint uses some of them. */
interface ApiReplyBody {
  success?: boolean;
  message?: string;
  /** A message for each invalid field of the request. */
  errors?: { [field: string]: string };

  // Why a cart or an order was rejected, with the server's current cart and outlet settings.
  customer_address_error?: unknown;
  ordering_mode_availability_error?: unknown;
  cart_errors?: CartErrors;
  cart?: ServerCart;
  outlet_settings?: OutletSettings;
  /** Set if the server crashed. */
  exception?: unknown;

  // Errors of the payment gateways.
  stripe_error_code?: string;
  paytm_error_code?: string;
  paytm_error_status?: string;
}

interface ApiSuccess<Body> {
  success: true;
  data: Body & { success: true; message?: string };
  msg: string;
  isNetworkError?: undefined;
  error?: undefined;
  statusCode?: undefined;
}

export interface ApiFailure {
  success: false;
  data?: undefined;
  msg: string;
  isNetworkError: boolean;
  /** What is known of the response, if there was one. `status` and `headers` are only set for error statuses. */
  error?: { data?: ApiReplyBody; status?: number; headers?: object };
  statusCode?: number;
}

/** What every request resolves to, even if it fails. Check `success` first, because the other fields depend on it. */
export type ApiResult<Body = object> = ApiSuccess<Body> | ApiFailure;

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
  // The URL of a next page comes from the server, so it could point anywhere. Only send the auth token to the server.
  const fullUrl = AppHttpClient.getUri({ baseURL: server, url: request.url });
  if (originOf(fullUrl) !== originOf(server)) request.headers.delete('Authorization');
  return request;
};
AppHttpClient.interceptors.request.use(completeRequest);

const recordOf = (body: unknown) => (typeof body === 'object' && body !== null ? (body as ApiReplyBody) : undefined);

AppHttpClient.interceptors.response.use((response) => {
  // Other responses come from a hotspot or proxy, whose clock may be wrong.
  if (recordOf(response.data)) applyServerTime(response.headers.date);
  return response;
});

/** The server sends one or more messages for each invalid field. Joins them into one, so that screens can show it. */
const errorBodyOf = (body: unknown) => {
  const data = recordOf(body);
  return data?.errors ? { ...data, errors: mapValues(data.errors, (texts) => [texts].flat().join(',')) } : data;
};

const noConnection: ApiFailure = { success: false, msg: 'Network Error', isNetworkError: true };

/**
 * The server always responds with a record. Anything else comes from a hotspot or proxy, so it counts as a lost
 * connection. Otherwise, a hotspot's login page could log guests out or empty their carts.
 */
const processResponse = <Body>(status: number, body: unknown): ApiResult<Body> => {
  const data = recordOf(body);
  if (!data) return noConnection;
  const msg = data.message ?? '';
  if (status === 200 && data.success === true) return { success: true, data: data as ApiSuccess<Body>['data'], msg };
  return { success: false, msg, isNetworkError: false, error: { data: errorBodyOf(body) } };
};

const connectionErrors = ['ERR_NETWORK', 'ERR_CANCELED', 'ECONNABORTED', 'ETIMEDOUT'];

const processError = (error: unknown): ApiFailure => {
  // Don't report queries that the app itself has cancelled.
  if (!axios.isCancel(error)) report('error', error);
  const msg = error instanceof Error ? error.message : String(error);
  if (!axios.isAxiosError(error)) return { success: false, msg, isNetworkError: false };
  if (error.response) {
    const { status, data, headers } = error.response;
    const isFromProxy = !recordOf(data) && (Boolean(data) || status >= 500);
    return {
      ...(isFromProxy ? noConnection : { success: false, msg, isNetworkError: false }),
      error: { status, data: errorBodyOf(data), headers },
      statusCode: status,
    };
  }
  return connectionErrors.includes(error.code ?? '') ? noConnection : { success: false, msg, isNetworkError: false };
};

/** `handle` is called whenever the server rejects the guest's auth token. The app sets it when it starts. */
export const expiredLogin = { handle: () => {} };

const send = async <Body>(request: AxiosRequestConfig): Promise<ApiResult<Body>> => {
  try {
    const { status, data } = await AppHttpClient.request<unknown>(request);
    return processResponse<Body>(status, data);
  } catch (error) {
    const failure = processError(error);
    if (failure.statusCode === 401) expiredLogin.handle();
    return failure;
  }
};

/** For each running query, a function that cancels it and resolves it to the result of a newer one. */
const runningQueries = new Map<string, (newer: Promise<ApiResult<never>>) => void>();

/**
 * Sends a request that changes nothing on the server. If the same query is already running, cancels the older request,
 * and both calls resolve to the new result. Phones only open about five connections to a server, so requests that hang
 * could block all others.
 */
const sendQuery = <Body>(request: AxiosRequestConfig, queryKey: unknown): Promise<ApiResult<Body>> => {
  const key = JSON.stringify([request.url, queryKey]);
  const replaceOlder = runningQueries.get(key);
  const controller = new AbortController();
  const result = new Promise<ApiResult<Body>>((resolve) => {
    const replace = (newer: Promise<ApiResult<never>>) => {
      resolve(newer);
      controller.abort();
    };
    runningQueries.set(key, replace);
    void send<Body>({ ...request, signal: controller.signal }).then((reply) => {
      if (runningQueries.get(key) === replace) runningQueries.delete(key);
      resolve(reply);
    });
  });
  replaceOlder?.(result as Promise<ApiResult<never>>);
  return result;
};

/**
 * A newer request with the same `url` and `queryKey` replaces the older one. Pass null as `queryKey` if only the newest
 * request to this URL counts, whatever its `params`.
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
