import axios, { type AxiosRequestConfig, type InternalAxiosRequestConfig } from 'axios';
import { mapValues } from 'es-toolkit/object/mapValues';
import { API_BASE_URL } from '@/constants/buildSettings';
import type { CartErrors, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
import { noteServerTime } from '@/platform/serverClock';
import { store } from '@/store/store';
import { readReply } from './readReply';
import { report } from './report';

/** What a refusal may say. Each operation fills some of it. */
interface ApiReplyBody {
  success?: boolean;
  message?: string;
  /** A text for each field that was refused. */
  errors?: { [field: string]: string };

  // Why a cart or an order was refused, and the cart as the server has it now.
  customer_address_error?: unknown;
  ordering_mode_availability_error?: unknown;
  cart_errors?: CartErrors;
  cart?: ServerCart;
  outlet_settings?: OutletSettings;
  /** The server itself failed. */
  exception?: unknown;

  // What the payment gateways say.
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
  /** The reply, if one came. `status` and `headers` are known after an error status only. */
  error?: { data?: ApiReplyBody; status?: number; headers?: object };
  statusCode?: number;
}

/** How every request ends. Ask `success` first: it tells which of the other fields are there. */
export type ApiResult<Body = object> = ApiSuccess<Body> | ApiFailure;

/** Longer than this nobody waits, and nothing that is asked again may hold up its next time. */
const timeLimit = 20_000;
/** Large enough to be still coming then on a slow line. On Android the limit covers the whole download. */
const menuTimeLimit = 60_000;
/** Not zero: that leaves it to the phone, and one system then gives up after a minute. */
const noTimeLimit = 24 * 60 * 60_000;

/** Requests that create an order or take money. Cut short, they would leave open whether they did. */
const isOrderOrCharge = (path: string) =>
  /(outlets\/[^/]+\/orders|process-transaction|(create|card)-payment)$/.test(path);

const limitOf = (url: string) => {
  const path = url.replace(/\?.*/, '');
  if (isOrderOrCharge(path)) return noTimeLimit;
  return path.endsWith('/cached-menu') ? menuTimeLimit : timeLimit;
};

const originOf = (address: string) => /^(https?:)?\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

export const AppHttpClient = axios.create({ baseURL: API_BASE_URL, transformResponse: readReply });

const completeRequest = (request: InternalAxiosRequestConfig) => {
  const { applicationState, userState } = store.getState();
  const { baseUrl, language, restaurantId } = applicationState;
  if (!request.url) throw new Error('The request has no address');

  const server = baseUrl.replace('v2/en', '');
  request.baseURL = server;
  request.url = request.url
    .replace(':languageCode', () => language)
    .replace(':restaurantId', () => String(restaurantId));
  request.timeout = limitOf(request.url);

  if (userState.authToken) request.headers.set('Authorization', `Bearer ${userState.authToken}`);
  // The server may send the address of a next page. A login goes to nobody but the server itself.
  const address = AppHttpClient.getUri({ baseURL: server, url: request.url });
  if (originOf(address) !== originOf(server)) request.headers.delete('Authorization');
  return request;
};
AppHttpClient.interceptors.request.use(completeRequest);

const recordOf = (body: unknown) => (typeof body === 'object' && body !== null ? (body as ApiReplyBody) : undefined);

AppHttpClient.interceptors.response.use((response) => {
  // A page of something on the way tells the time of whoever made it.
  if (recordOf(response.data)) noteServerTime(response.headers.date);
  return response;
});

/** The server gives a refused field one text or a list of them: whoever shows it gets one. */
const refusalOf = (body: unknown) => {
  const data = recordOf(body);
  return data?.errors ? { ...data, errors: mapValues(data.errors, (texts) => [texts].flat().join(',')) } : data;
};

const noConnection: ApiFailure = { success: false, msg: 'Network Error', isNetworkError: true };

/**
 * The platform answers with records. Whatever else comes is a page of something on the way, which speaks for nobody: it
 * logs no guest out and empties no cart.
 */
const processResponse = <Body>(status: number, body: unknown): ApiResult<Body> => {
  const data = recordOf(body);
  if (!data) return noConnection;
  const msg = data.message ?? '';
  if (status === 200 && data.success === true) return { success: true, data: data as ApiSuccess<Body>['data'], msg };
  return { success: false, msg, isNetworkError: false, error: { data: refusalOf(body) } };
};

/** Lost, cut off or too slow: for the guest all of these are "no connection". */
const connectionErrors = ['ERR_NETWORK', 'ERR_CANCELED', 'ECONNABORTED', 'ETIMEDOUT'];

/** The status stays whoever has answered: some say enough by themselves, such as that a login is over. */
const processError = (error: unknown): ApiFailure => {
  // Given up by this app itself.
  if (!axios.isCancel(error)) report('error', error);
  const msg = error instanceof Error ? error.message : String(error);
  if (!axios.isAxiosError(error)) return { success: false, msg, isNetworkError: false };
  if (error.response) {
    const { status, data, headers } = error.response;
    const isForeign = !recordOf(data) && (Boolean(data) || status >= 500);
    return {
      ...(isForeign ? noConnection : { success: false, msg, isNetworkError: false }),
      error: { status, data: refusalOf(data), headers },
      statusCode: status,
    };
  }
  return connectionErrors.includes(error.code ?? '') ? noConnection : { success: false, msg, isNetworkError: false };
};

/** Is told whenever the server does not know the guest. Whoever looks after the login listens. */
export const loginRefusal = { tell: () => {} };

const send = async <Body>(request: AxiosRequestConfig): Promise<ApiResult<Body>> => {
  try {
    const { status, data } = await AppHttpClient.request<unknown>(request);
    return processResponse<Body>(status, data);
  } catch (error) {
    const failure = processError(error);
    if (failure.statusCode === 401) loginRefusal.tell();
    return failure;
  }
};

/** What is being asked now, with the way to give it up for a newer answer. */
const questions = new Map<string, (newer: Promise<ApiResult<never>>) => void>();

/**
 * A phone has some five connections to one server, and a question that hangs holds one for long. So whoever asks the same
 * anew gives up the older request, and whoever still waits for that gets the newer answer.
 */
const ask = <Body>(request: AxiosRequestConfig, about: unknown): Promise<ApiResult<Body>> => {
  const question = JSON.stringify([request.url, about]);
  const giveUpOlder = questions.get(question);
  const connection = new AbortController();
  const answer = new Promise<ApiResult<Body>>((resolve) => {
    const giveUp = (newer: Promise<ApiResult<never>>) => {
      resolve(newer);
      connection.abort();
    };
    questions.set(question, giveUp);
    void send<Body>({ ...request, signal: connection.signal }).then((reply) => {
      if (questions.get(question) === giveUp) questions.delete(question);
      resolve(reply);
    });
  });
  giveUpOlder?.(answer as Promise<ApiResult<never>>);
  return answer;
};

/** Questions at one address are told apart by what they are `about`. With null only the newest one there counts. */
export const appGetRequest = <Body = object>(url: string, params?: object, about: unknown = params) =>
  ask<Body>({ method: 'GET', url, params }, about);

/** The platform takes some questions as a POST. They change nothing, and may be asked again. */
export const appPostQuestion = <Body = object>(url: string, data: object = {}, about: unknown = data) =>
  ask<Body>({ method: 'POST', url, data }, about);

export const appPostRequest = <Body = object>(url: string, data: object = {}) =>
  send<Body>({ method: 'POST', url, data });

export const appPutRequest = <Body = object>(url: string, data?: object) => send<Body>({ method: 'PUT', url, data });

export const appPatchRequest = <Body = object>(url: string, data?: object) =>
  send<Body>({ method: 'PATCH', url, data });

/** The second argument holds options, not the body: a body goes into its field `data`. */
export const appDeleteRequest = <Body = object>(
  url: string,
  { headers, params, data }: Pick<AxiosRequestConfig<object>, 'headers' | 'params' | 'data'> = {},
) => send<Body>({ method: 'DELETE', url, headers, params, data });
