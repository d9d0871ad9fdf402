import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { OrderRecord } from '@/constants/records/order';
import type { ServerId } from '@/constants/records/values';
import { orderIn, type OrderReply } from '../rules/orderIn';

/** Returns the order without storing it, or `undefined` if the request fails. */
export const queryOrder = async (orderId: ServerId): Promise<OrderRecord | undefined> => {
  const { data } = await appGetRequest<OrderReply>(ApiEndpoints.fetch_order_detail_by_order_id(orderId));
  return data?.order && orderIn(data);
};
