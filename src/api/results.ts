import axios from 'axios';
import { mapValues } from 'es-toolkit/object/mapValues';
import type { CartErrors, ServerCart } from '@/constants/records/cart';
import type { OutletSettings } from '@/constants/records/outlet';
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
  /** What is known about the response, if there was one. `status` and `headers` are only set for error statuses. */
  error?: { data?: ApiReplyBody; status?: number; headers?: object };
  statusCode?: number;
}

/** What every request resolves to, even if it fails. Check `success` first, because the other fields depend on it. */
export type ApiResult<Body = object> = ApiSuccess<Body> | ApiFailure;

export const recordOf = (body: unknown) =>
  typeof body === 'object' && body !== null ? (body as ApiReplyBody) : undefined;

/** The server sends one or more messages for each invalid field. Joins them into one, so that screens can show it. */
const errorBodyOf = (body: unknown) => {
  const data = recordOf(body);
  return data?.errors ? { ...data, errors: mapValues(data.errors, (texts) => [texts].flat().join(',')) } : data;
};

const noConnection: ApiFailure = { success: false, msg: 'Network Error', isNetworkError: true };

/**
 * Reads a response with a 2xx status. The server always sends a JSON object with it. Anything else comes from a hotspot
 * or proxy, so it counts as a lost connection. Otherwise, a hotspot's login page could log guests out or empty their
 * carts.
 */
export const processResponse = <Body>(status: number, body: unknown): ApiResult<Body> => {
  const data = recordOf(body);
  if (!data) return noConnection;
  const msg = data.message ?? '';
  if (status === 200 && data.success === true) return { success: true, data: data as ApiSuccess<Body>['data'], msg };
  return { success: false, msg, isNetworkError: false, error: { data: errorBodyOf(body) } };
};

const connectionErrors = ['ERR_NETWORK', 'ERR_CANCELED', 'ECONNABORTED', 'ETIMEDOUT'];

export const processError = (error: unknown): ApiFailure => {
  // Don't report queries that the app itself has cancelled.
  if (!axios.isCancel(error)) report('error', error);
  const msg = error instanceof Error ? error.message : String(error);
  const failure: ApiFailure = { success: false, msg, isNetworkError: false };
  if (!axios.isAxiosError(error)) return failure;
  if (!error.response) return connectionErrors.includes(error.code ?? '') ? noConnection : failure;

  const { status, data, headers } = error.response;
  // The server sends a JSON object, or refuses the request without a body. A web page, or a 5xx error without a body,
  // comes from a proxy.
  const isFromProxy = data ? !recordOf(data) : status >= 500;
  return {
    ...(isFromProxy ? noConnection : failure),
    error: { status, data: errorBodyOf(data), headers },
    statusCode: status,
  };
};
