import { appPostQuery, appPostRequest } from '@/api/client';
import type { Purchase } from '@/constants/records/purchase';
import { getApiUrl, type PaymentOperation } from '../rules/getApiUrl';
import { getPaymentAPIRequestData } from '../rules/getPaymentAPIRequestData';

export const callGateway = <Body>(operation: PaymentOperation, purchase: Purchase, fields: object = {}) => {
  // "fetch_" requests change nothing, so a repeated one may replace the one before it.
  const send = operation.startsWith('fetch_') ? appPostQuery<Body> : appPostRequest<Body>;
  return send(getApiUrl(operation, purchase), getPaymentAPIRequestData(operation, purchase, fields));
};
