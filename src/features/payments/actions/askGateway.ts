import { appPostQuestion, appPostRequest } from '@/api/client';
import type { Purchase } from '@/constants/records/purchase';
import { getApiUrl, type PaymentOperation } from '../rules/getApiUrl';
import { getPaymentAPIRequestData } from '../rules/getPaymentAPIRequestData';

/** One operation of a payment gateway, for what is bought. */
export const askGateway = <Body>(operation: PaymentOperation, purchase: Purchase, fields: object = {}) => {
  const send = operation.startsWith('fetch_') ? appPostQuestion<Body> : appPostRequest<Body>;
  return send(getApiUrl(operation, purchase), getPaymentAPIRequestData(operation, purchase, fields));
};
