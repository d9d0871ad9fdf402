import { appPostQuery, appPostRequest } from '@/api/client';
import type { Purchase } from '@/constants/records/purchase';
import { getApiUrl, type PaymentOperation } from '../rules/getApiUrl';
import { getPaymentAPIRequestData } from '../rules/getPaymentAPIRequestData';

/** `queryKey` works as in `appPostQuery`. It only matters for "fetch_" requests. */
export const callGateway = <Body>(
  operation: PaymentOperation,
  purchase: Purchase,
  fields: object = {},
  queryKey?: string,
) => {
  const url = getApiUrl(operation, purchase);
  const data = getPaymentAPIRequestData(operation, purchase, fields);
  // "fetch_" requests change nothing, so a repeated one may replace the one before it.
  return operation.startsWith('fetch_') ? appPostQuery<Body>(url, data, queryKey) : appPostRequest<Body>(url, data);
};
